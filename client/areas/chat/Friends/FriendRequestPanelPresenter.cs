using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>A player's card with a button that asks for their friendship.</summary>
public class FriendRequestPanelPresenter : UserInfoPanelPresenter
{
    [Stored]
    public Button ApplicationButton { get; set; } = null!;

    /// <summary>The player has asked already.</summary>
    public bool IsRequested { get; private set; }

    protected virtual bool IsHistory => false;

    public void UpdateIsRequested(bool isRequested)
    {
        IsRequested = isRequested;
        ApplicationButton.Interactable = !isRequested;
        ApplicationButton.GetComponentInChildren<TextElement>(true)!.Text = (isRequested ? Term.Chat.Applicating : Term.Chat.Application).GetTerm();
    }

    public override void ReplaceModel(UserInfoListItemResponse model)
    {
        base.ReplaceModel(model);
        Bind(ApplicationButton, () => NavigationService.Current
            .PopupExAsync(new FriendConfirmPopupSceneArgs { FriendSearchResponse = new() { UserInfo = model }, SearchType = FriendSearchType.Request, IsHistory = IsHistory })
            .ToUnit());
    }
}

/// <summary>The card of a former friend.</summary>
public sealed class FriendHistoryPanelPresenter : FriendRequestPanelPresenter
{
    protected override bool IsHistory => true;
}
