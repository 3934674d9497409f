using System.Globalization;
using Vantor;

namespace ZOLT;

/// <summary>The badge of a tier. Players count tiers from 1.</summary>
public sealed class ArenaTierView : Base
{
    public ITextWidget? tTier { get; set; }

    public IconView iTier { get; set; } = null!;

    public void Refresh(int tier)
    {
        tTier?.SetRawText((tier + 1).ToString(CultureInfo.InvariantCulture));
        iTier.Icon = $"item-ArenaTier{tier}";
    }
}
