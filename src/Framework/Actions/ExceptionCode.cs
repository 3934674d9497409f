/*
 * Gives each error enum its own span of numbers, so that one int, such as
 * BaseActionException.Code, can hold a code of any enum without a clash.
 */
namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Where each range of error codes begins. A range's names count upward from its start.</summary>
public static class ExceptionCode
{
    /// <summary>
    /// Codes up to 0x2000 fit here before the next range begins; 0, which answers use for success,
    /// lies below them all.
    /// </summary>
    public const int CoreExceptionCodeStart = 0x1001;
    public const int InterServiceExceptionCodeStart = 0x2001;
    public const int InternalServiceExceptionCodeStart = 0x4001;
    /// <summary>
    /// SessionNotOpen, seven names after Unknown, is thus 0x6008.
    /// </summary>
    public const int SessionServiceExceptionCodeStart = 0x6001;
    public const int GameExceptionCodeStart = 0x10001;
    public const int ClanExceptionCodeStart = 0x12001;
    public const int LiveEventExceptionCodeStart = 0x14001;
    public const int ShopExceptionCodeStart = 0x18001;
    public const int ClientActionProtocolExceptionCodeStart = 0x20001;
    public const int TournamentExceptionCodeStart = 0x40001;
    public const int ExtenedServiceExceptionCodeStart = 0x80001;
    public const int CustomExceptionCodeStart = 0x100001;
}
