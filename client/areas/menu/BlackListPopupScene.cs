/*
 * Leads the dialogue for blocking or releasing a player, with one popup for each step. The
 * category in the arguments decides the texts, whether there is a cancel button and what OK does.
 * OK on a question calls BlackList, and Tell then closes this popup and opens another one with the
 * outcome, while EndAsync closes without a further word. Both go through CloseFirst, whose
 * published sequence keeps running once started, even if the subscriber goes away with the popup.
 */
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>Asks before a player is blocked or released, and tells how it went.</summary>
public sealed class BlackListPopupScene : ArgumentPopupSceneBase<BlackListPopupSceneArgs>
{
    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement BodyText { get; set; } = null!;

    [Stored]
    public UserInfoPanelPresenter UserInfoPanel { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    public override bool AutoUnload => true;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CancelButton);
        // The category is looked up at the click. If the server refuses an AddConfirm, for
        // example, Tell opens AddFailed, and OK there falls to the last arm and ends the dialogue.
        // A release that worked ends at once, without another popup.
        BindClick(OkButton, () => Args.PopupCategory switch
        {
            BlackListPopupCategory.AddConfirm => BlackList.AddToBlackList(Args.TargetUser.User.Uid)
                .SelectMany(isAdded => Tell(isAdded ? BlackListPopupCategory.AddCompleted : BlackListPopupCategory.AddFailed)),
            BlackListPopupCategory.RemoveConfirm => BlackList.DeleteFromBlackList(Args.TargetUser.User.Uid)
                .SelectMany(wasListed => wasListed ? EndAsync() : Tell(BlackListPopupCategory.AlreadyRemoved)),
            _ => EndAsync(),
        });
    }

    protected override void Fill(BlackListPopupSceneArgs args)
    {
        UserInfoPanel.Initialize(args.TargetUser, SceneShared);
        // The last arm serves FriendRequestPending, and would also take any category added later
        // without an arm of its own.
        var body = args.PopupCategory switch
        {
            BlackListPopupCategory.AddConfirm => Term.Other.AddToBlackListConfirm,
            BlackListPopupCategory.AddCompleted => Term.Other.AddToBlackListEnd,
            BlackListPopupCategory.AddFailed => Term.Other.AddToBlackListFail,
            BlackListPopupCategory.RemoveConfirm => Term.Other.ReleaseFromBlackListConfirm,
            BlackListPopupCategory.AlreadyRemoved => Term.Other.WarnIsNotBlackList,
            BlackListPopupCategory.FriendTarget => Term.Other.WarnCannotAddFriendToBlackList,
            _ => Term.Other.WarnCannotAddFriendApprovingToBlackList,
        };
        var isRelease = args.PopupCategory is BlackListPopupCategory.RemoveConfirm or BlackListPopupCategory.AlreadyRemoved;
        TitleText.Text = (isRelease ? Term.Other.ReleaseFromBlackList : Term.Other.BlackList).GetTerm();
        BodyText.Text = body.GetTermFormat($"<color=#a20c0c>{args.TargetUser.User.Name.ToPlainText()}</color>");
        // Only the two questions offer a choice. Outcomes and warnings have nothing to cancel, so
        // OK stands alone.
        CancelButton.Show(args.PopupCategory is BlackListPopupCategory.AddConfirm or BlackListPopupCategory.RemoveConfirm);
    }

    /// <remarks>The popup is unloaded as it closes, and must not take the rest of the way with it.</remarks>
    private static IObservable<Unit> CloseFirst(Func<IObservable<Unit>> rest) => CloseAsync(Unit.Default).SelectMany(_ => rest()).PublishLast().AutoConnect();

    /// <summary>Closes the question. Another popup tells how it went.</summary>
    private IObservable<Unit> Tell(BlackListPopupCategory outcome)
    {
        // Built before the close, while Args is at hand. The flag is passed on because the screen
        // below may close only after the last popup of the dialogue.
        var answer = new BlackListPopupSceneArgs(Args.TargetUser, outcome) { IsAutoNavigateBackOnEnd = Args.IsAutoNavigateBackOnEnd };
        return CloseFirst(() => NavigationService.Current.ShowPopupAsync(answer));
    }

    private IObservable<Unit> EndAsync()
    {
        // Read before the close, since the lambda below runs only after it.
        var closesOpener = Args.IsAutoNavigateBackOnEnd;
        // The first close takes the popup away, so a second one reaches the screen that lay under
        // it.
        return CloseFirst(() => closesOpener ? CloseAsync(Unit.Default) : Observable.ReturnUnit());
    }
}
