using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarMessagePopUpSceneArgs(string title, string content) : PopupSceneArgsBase(SceneNames.BazaarMessagePopUp)
{
    public string Title => title;

    public string Content => content;
}

public sealed class BazaarMessagePopUpScene : BazaarPopupSceneBase<BazaarMessagePopUpSceneArgs>
{
    protected override void Fill(BazaarMessagePopUpSceneArgs args) => Begin(new(args.Title, args.Content, Ok()));
}

public sealed class BazaarNaviCharaPopupSceneArgs(string titleText, string messageText) : PopupSceneArgsBase(SceneNames.BazaarNaviCharaPopup)
{
    public string TitleText => titleText;

    public string MessageText => messageText;
}

/// <summary>A word from the market's keeper.</summary>
public sealed class BazaarNaviCharaPopup : BazaarPopupSceneBase<BazaarNaviCharaPopupSceneArgs>
{
    public static IObservable<Unit> ShowPopupAsync(string title, string message) => NavigationService.Current.ShowPopupAsync(new BazaarNaviCharaPopupSceneArgs(title, message));

    protected override void Fill(BazaarNaviCharaPopupSceneArgs args) => Begin(new(args.TitleText, $"{Term.Shared.NaviCharaName.GetTerm().InRed()}\n{args.MessageText}", Ok()));
}

public sealed class BazaarAccessoryDetailSceneArgs(AccessoryDetailInfo accessoryDetailInfo) : PopupSceneArgsBase(SceneNames.BazaarAccessoryDetail)
{
    public AccessoryDetailInfo AccessoryDetailInfo => accessoryDetailInfo;
}

/// <summary>An accessory that is on sale, or was.</summary>
public sealed class BazaarAccessoryDetailScene : ArgumentPopupSceneBase<BazaarAccessoryDetailSceneArgs>
{
    [Stored]
    public AccessoryDetailInfoPresenter AccessoryDetailInfoPresenter { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    protected override void InitializeCore()
    {
        AccessoryDetailInfoPresenter.Initialize(Unit.Default, SceneShared);
        RegisterAsDefaultCancelButton(Close);
    }

    protected override void Fill(BazaarAccessoryDetailSceneArgs args) => AccessoryDetailInfoPresenter.ShowAccessory(args.AccessoryDetailInfo, null);
}
