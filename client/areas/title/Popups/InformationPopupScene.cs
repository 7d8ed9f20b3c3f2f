/*
 * Offers contact, news and the publisher's page, each wired through Bind, and makes the close
 * button the default way to cancel.
 */
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Where a player finds news and help without being in the game. Each way closes the popup first.</summary>
public sealed class InformationPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public Button ContactButton { get; set; } = null!;

    [Stored]
    public Button NewsButton { get; set; } = null!;

    [Stored]
    public Button OfficialPageButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    protected override void InitializeCore()
    {
        Bind(ContactButton, static () => new Contact().JumpToMailer());
        Bind(NewsButton, static () => NewsModel.Open(canShareToTalk: false, NewsViewType.Normal));
        Bind(OfficialPageButton, OfficialPage.JumpToBrowser);
        RegisterAsDefaultCancelButton(CloseButton);
    }

    /// <summary>
    /// An empty address hides the button, so JumpToBrowser isn't offered without a page.
    /// </summary>
    protected override void Fill(Arrival arrival) => OfficialPage.ShowIfKnown(OfficialPageButton);

    /// <summary>
    /// The factory is called only when the cancel has yielded. What it opens gets a subscription of
    /// its own, so the click doesn't wait for it to finish.
    /// </summary>
    private void Bind(Button button, Func<IObservable<Unit>> open) => BindClick(button, () => CancelDefault().Do(_ => open().Subscribe()));
}
