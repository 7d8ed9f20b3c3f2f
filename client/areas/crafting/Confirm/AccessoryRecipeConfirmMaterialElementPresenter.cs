using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>One thing that a craft uses up. For an accessory it holds which of the player's copies are given.</summary>
public sealed class AccessoryRecipeConfirmMaterialElementPresenter : SolvanePresenterBase<SolvaneObjectBase>
{
    private const int MostShown = 999;

    private SolvaneObjectBase item = null!;
    private Accessory[] copies = [];

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public AccessoryItemPicture Picture { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    /// <summary>Says that the choice can be changed.</summary>
    [Stored]
    public UIElement ChangeIcon { get; set; } = null!;

    /// <summary>Says that none is chosen yet.</summary>
    [Stored]
    public UIElement UnSelectIcon { get; set; } = null!;

    [Stored]
    public Button NeedSelect { get; set; } = null!;

    [Stored]
    public Button NeedBuyOrDetail { get; set; } = null!;

    [Stored]
    public TextElement NeedBuyOrDetailText { get; set; } = null!;

    [Stored]
    public EffectController GiftEffect { get; set; } = null!;

    public ReactiveProperty<long[]> SelectedUserAccessoryIds { get; } = new([]);

    public ReactiveProperty<bool> CanCreate { get; } = new(false);

    public bool IsEnough { get; private set; }

    private bool CanDeal => (item as AccessoryObject)?.Master.CanDeal ?? AccessoryMaterialMasterCache.ByAccessoryMaterialId[item.ObjectId].CanDeal;

    private Accessory[] Selected => Array.FindAll(copies, copy => SelectedUserAccessoryIds.Value.Contains(copy.Key));

    /// <summary>The plainest copies that the player has done nothing with; none if those are too few.</summary>
    public static long[] ChoosePlainest(IEnumerable<Accessory> copies, int count)
    {
        long[] ids =
        [
            .. copies.Where(static copy => copy is { IsUsed: false, IsMixed: false, IsAvatarSetting: false, LockedDateTime.Value: null })
                .OrderBy(static copy => copy.ExtraSkills.Length)
                .Take(count)
                .Select(static copy => copy.Key),
        ];
        return ids.Length == count ? ids : [];
    }

    public override void Initialize(SolvaneObjectBase presenterArgument, SceneSharedParameters sceneShared)
    {
        var gate = sceneShared.CanUserInput;
        item = presenterArgument;
        copies = item is AccessoryObject ? [.. ApplicationContext.Current.User.AccessoryList.All.Where(piece => piece.AccessoryId == item.ObjectId)] : [];
        IsEnough = item.GetUserHasNum() >= item.Num || ApplicationContext.Current.Tutorial!.IsCraftTutorial;
        Picture.ShowItem(item);
        Picture.Num.Text = $"x{item.Num}".ToEnclosedInColorTag(AccessoryItemPicture.GetCountColor(IsEnough));
        HasNum.Text = item.GetUserHasNum().ToCounterStopText(MostShown, isMultiplySymbolDisp: false);
        Button.enabled = Button.GetComponent<ButtonSound>()!.enabled = IsEnough || item is not AccessoryObject;
        NeedBuyOrDetail.Show(!IsEnough);
        NeedBuyOrDetailText.Text = CanDeal ? Term.Shared.Get.GetTerm() : Term.Accessory.Detail.GetTerm();

        SelectedUserAccessoryIds.Subscribe(ShowSelection).AddTo(LifetimeDisposables);
        copies.Select(static copy => copy.LockedDateTime).Merge()
            .Where(_ => Selected.Any(static copy => copy.LockedDateTime.Value is not null))
            .Subscribe(_ => SelectedUserAccessoryIds.Value = []).AddTo(LifetimeDisposables);
        Button.SubscribeClick(gate, () => item is AccessoryObject ? Choose() : Explain()).AddTo(LifetimeDisposables);
        Button.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeLongPointerDown(gate, Explain).AddTo(LifetimeDisposables);
        NeedSelect.SubscribeClick(gate, Choose).AddTo(LifetimeDisposables);
        NeedBuyOrDetail.SubscribeClick(gate, () => Open(GetMarketLink())).AddTo(LifetimeDisposables);
    }

    /// <summary>A choice that the player has made stays.</summary>
    public void AutoAccessorySelect()
    {
        if (SelectedUserAccessoryIds.Value.Length == 0)
        {
            SelectedUserAccessoryIds.Value = ChoosePlainest(copies, item.Num);
        }
    }

    /// <summary>The lesson seems to hand the player what the craft needs.</summary>
    public void ShowGift()
    {
        HasNum.Text = $"{item.GetUserHasNum() + item.Num}";
        GiftEffect.Play();
    }

    private static IObservable<Unit> Open(PopupSceneArgsBase popup) => NavigationService.Current.NavigateAsync(popup, keepCurrentScene: true);

    private BazaarLinkPopupSceneArgs GetMarketLink() => new(item.ObjectCategory, item.ObjectId, item.Num, item.GetUserHasNum());

    private void ShowSelection(long[] ids)
    {
        var isNeedSelect = item is AccessoryObject && ids.Length < item.Num;
        CanCreate.Value = IsEnough && !isNeedSelect;
        Picture.IsDimmed = !CanCreate.Value;
        NeedSelect.Show(IsEnough && isNeedSelect);
        ChangeIcon.Show(ids.Length > 0);
        UnSelectIcon.Show(IsEnough && isNeedSelect && ids.Length == 0);
    }

    private IObservable<Unit> Choose() => IsEnough ? Open(new AccessoryRecipeMaterialSelectSceneArgs(copies, item.Num, SelectedUserAccessoryIds)) : Observable.ReturnUnit();

    private IObservable<Unit> Explain() => Open(item switch
    {
        AccessoryObject when Selected is [var first, ..] => new AccessoryDetailSceneArgs(first, AccessoryDetailType.Normal, null),
        AccessoryObject accessory => new AccessoryCommonInfoPopupSceneArgs(accessory.RecipeId, AccessoryCommonInfoViewType.Book),
        _ when !IsEnough && CanDeal => GetMarketLink(),
        _ => new AccessoryMaterialDetailSceneArgs(item.ObjectId),
    });
}
