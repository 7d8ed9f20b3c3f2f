using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A present of materials on its way through the screens that choose for whom, what and how many.</summary>
public sealed class PresentSendInfo(ChatRoom room)
{
    /// <summary>Tells that the player has fewer materials now.</summary>
    public Subject<Unit> OnUpdateMaterialList { get; } = new();

    public ChatRoom Room => room;

    public ReactiveProperty<ChatMember> Recipient { get; } = new();

    public ReactiveProperty<int> Num { get; } = new(1);

    public AccessoryMaterial Material { get; private set; } = null!;

    /// <summary>How many more of the material's rank the recipient takes today.</summary>
    public int CanRecieveNum { get; private set; }

    /// <summary>Fit for texts with tags.</summary>
    public string RecipientName => Recipient.Value.Name.ToPlainText();

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Neither has blocked the other, and the member takes presents from the player. Their description has to be known.</summary>
    public static bool CanReceive(ChatMember member) => member.UserInfoResponse is { RequestUserIsBlacklisted: false } info
        && !BlackList.IsBlackList(member.Uid)
        && (member.IsFriend || info.User.SystemSettings is not { AcceptPresentOnlyFriend: true });

    public IObservable<Unit> NavigateToRecipientSelect() => Navigation.NavigateAsync(new PresentRecipientSelectSceneArgs(this));

    public IObservable<Unit> NavigateToObjectSelect() => Navigation.NavigateAsync(new PresentMaterialListSceneArgs(this));

    public IObservable<Unit> PopupNumSelect() => Navigation.NavigateAsync(new PresentNumPopupSceneArgs(this), keepCurrentScene: true);

    public IObservable<Unit> PopupConfirm() => Navigation.NavigateAsync(new PresentConfirmPopupSceneArgs(this), keepCurrentScene: true);

    public IObservable<Unit> NavigateBack() => Navigation.NavigateBackAsync(Unit.Default).ToUnit();

    public IObservable<Unit> SetAccessoryMaterial(AccessoryMaterial material)
    {
        Material = material;
        return new SolvaneClient().Chat.GetCanRecieveCountAsync(Recipient.Value.Uid, material.Rank).Do(count => CanRecieveNum = count).ToUnit();
    }

    /// <summary>Sends, tells how it went, and closes the two popups on the way.</summary>
    public IObservable<Unit> SendAndPopupCompletion() => ChatContext.Instance
        .SendPresent(room.RoomId, Recipient.Value.Uid, ObjectCategory.AccessoryMaterial, Material.AccessoryMaterialId, Num.Value)
        .SelectMany(isSent =>
        {
            if (isSent)
            {
                ApplicationContext.Current.User.AccessoryMaterialList.Reduce(Material.AccessoryMaterialId, Num.Value);
                OnUpdateMaterialList.OnNext(Unit.Default);
            }

            var (title, body) = isSent ? (Term.Chat.PresentSendDoneTitle, Term.Chat.PresentSendDone) : (Term.Chat.PresentSendFailedTitle, Term.Chat.PresentSendFailed);
            return NavigateBack().SelectMany(_ => Navigation.ShowMessagePopUpAsync(title.GetTerm(), body.GetTermFormat(RecipientName)));
        })
        .SelectMany(_ => NavigateBack());
}
