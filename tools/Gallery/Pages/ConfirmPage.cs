/*
 * Pops up the basic confirm page with a title and a message of its own, handed over together as
 * the page's argument.
 */
namespace ZOLT.Gallery;

public sealed class ConfirmPage : PageEntry
{
    public override string Name => "page-confirm";

    public override string Summary => "a question with two answers, over the blurred village";

    protected override void Open(PageManager pages) => pages.PopUpPage(PageEnum.BASIC_CONFIRM, arg: new ErrorHandlingUIViewParam(
        "Leave the reef?", "Your sharks go on growing while you are away. They will be hungry when you return."));
}
