/*
 * Turns a typed id into the args of the popup that follows and gives those as its own answer.
 * Confirm, which Enter in the field also runs, asks the server and has Follow sort the response. A
 * missing user or the player's own id shows an error and yields null, a black-listed user leads to
 * the result popup, and anyone else to the question whether to ask for friendship.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Finds a player by their id. It stays open until there is one.</summary>
public sealed class FriendSearchIdPopupScene : QuestionPopupSceneBase<IPopupSceneArgs>
{
    [Stored]
    public InputField IdSearchInput { get; set; } = null!;

    /// <summary>Puts the caret into the field.</summary>
    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public TextElement ErrorText { get; set; } = null!;

    /// <summary>Gives the popup that comes next, or none after it has said what is wrong.</summary>
    public IObservable<IPopupSceneArgs?> ExecuteSearchAsync() => new SolvaneClient().Chat
        .FriendSearchByIdExecuteAsync(uint.TryParse(IdSearchInput.Text, CultureInfo.InvariantCulture, out var uid) ? uid : 0)
        .Select(Follow);

    protected override void Open()
    {
        IdSearchInput.Text = "";
        ErrorText.Show(false);
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        EditButton.SubscribeTap(CanUserInput, IdSearchInput.Select).AddTo(LifetimeDisposables);
        IdSearchInput.OnEnterAsObservable().SubscribeWithCondition(CanUserInput, _ => Confirm()).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// OfType drops the null that Follow gives after an error, so Answer isn't reached and the
    /// player can try again.
    /// </summary>
    protected override IObservable<Unit> Confirm() => ExecuteSearchAsync().OfType<IPopupSceneArgs>().SelectMany(Answer);

    /// <summary>
    /// Text that is no uint, such as "abc", "-5" or 4294967296, has been sent to the server as id
    /// 0.
    /// </summary>
    private IPopupSceneArgs? Follow(FriendSearchResponse found)
    {
        // The null test has to come first, because the black list check below reads the user's id.
        if (found.UserInfo is null || found.RequestStatus == FriendRequestResultType.TargetIsSelf)
        {
            ErrorText.Text = (found.UserInfo is null ? Term.Chat.ErrorInvalidId : Term.Chat.TargetIsMyself).GetTerm();
            ErrorText.Show(true);
            return null;
        }

        // The black list decides here and not RequestStatus; the response is handed on as it came.
        return BlackList.IsBlackList(found.UserInfo.User.Uid)
            ? new FriendConfirmResultPopupSceneArgs { FriendSearchResponse = found, FromIdSearch = true, IsDirect = true }
            : new FriendConfirmPopupSceneArgs { FriendSearchResponse = found, FromIdSearch = true, SearchType = FriendSearchType.Request };
    }
}
