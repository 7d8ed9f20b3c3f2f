/*
 * Shows either an accessory or a recipe on the same parts. After Initialize has wired the buttons,
 * ShowAccessory or ShowRecipe sets the accessory and recipe fields and fills the parts; the click
 * handlers later read these fields to choose what to open. What an accessory doesn't carry itself,
 * such as the full list of extra skills, comes from its recipe's info, which GetRecipe fetches
 * when first needed and keeps in the recipe field.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>All about one accessory or about what a recipe makes, with the ways to what explains it. Each screen's template keeps the parts that it wants.</summary>
public sealed class AccessoryCard : SolvanePresenterBase<Unit>
{
    /// <summary>
    /// Holds the subscription to the lock of the accessory shown last. Assigning a new one disposes
    /// the one before, so a lock change of an earlier accessory can't alter the icon.
    /// </summary>
    private readonly SerialDisposable lockWatch = new();
    private AccessoryDetailInfo? accessory;
    /// <summary>
    /// The recipe shown, or the fetched one of the accessory shown. A reply is kept here only if
    /// its recipe still belongs to the accessory on the card, since the player may have turned to
    /// another in the meantime.
    /// </summary>
    private AccessoryCommonInfo? recipe;

    [Stored]
    public AccessoryHeading Heading { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public TextElement Creater { get; set; } = null!;

    [Stored]
    public AccessorySkillPanel BaseSkills { get; set; } = null!;

    [Stored]
    public AccessorySkillPanel ExtraSkills { get; set; } = null!;

    [Stored]
    public Button LuckBonusOpen { get; set; } = null!;

    [Stored]
    public Button ExtraSkillDetailOpen { get; set; } = null!;

    [Stored]
    public Button LockButton { get; set; } = null!;

    [Stored]
    public ImageElement Lock { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        lockWatch.AddTo(LifetimeDisposables);
        Heading.Initialize(Unit.Default, sceneShared);
        BaseSkills.Initialize(Unit.Default, sceneShared);
        ExtraSkills.Initialize(Unit.Default, sceneShared);
        LuckBonusOpen.SubscribeClick(sceneShared.CanUserInput, OnClickLuckBonus).AddTo(LifetimeDisposables);
        ExtraSkillDetailOpen.SubscribeClick(sceneShared.CanUserInput, OnClickExtraSkillDetail).AddTo(LifetimeDisposables);
        LockButton.SubscribeClick(sceneShared.CanUserInput, () => accessory!.ToggleLock()).AddTo(LifetimeDisposables);
    }

    public void ShowAccessory(Accessory shown) => ShowAccessory(new AccessoryDetailInfo(shown, AccessoryDetailType.Normal));

    /// <summary>
    /// Clears the recipe along with setting the accessory; otherwise the popups would explain the
    /// recipe of the card shown before.
    /// </summary>
    public void ShowAccessory(AccessoryDetailInfo shown)
    {
        (accessory, recipe) = (shown, null);
        Heading.ShowAccessory(shown.Master, shown.Luck, shown.CanDeal);
        Desc.Text = shown.Master.Desc;
        Creater.Text = string.IsNullOrEmpty(shown.CrafterName) ? "-" : shown.CrafterName;
        BaseSkills.ShowSkills(shown.BaseSkills);
        ExtraSkills.ShowSkills(shown.ExtraSkills);
        // The lock is offered for the player's own accessories, but not while one is viewed as a
        // bazaar item, even if it is the player's.
        LockButton.ShowInPlace(shown.Uid == ApplicationContext.Current.Uid && shown.AccessoryDetailType != AccessoryDetailType.BazaarItem);
        lockWatch.Disposable = shown.LockedDateTime.Subscribe(time => Lock.Sprite = Heading.Picture.SpriteSelector.GetLockSprite(time is not null));
    }

    /// <summary>
    /// A recipe of fixed quality is headed like a finished accessory with luck 0; the others get
    /// the recipe heading.
    /// </summary>
    public void ShowRecipe(AccessoryCommonInfo shown)
    {
        (accessory, recipe) = (null, shown);
        if (shown.IsFixedQuality)
        {
            Heading.ShowAccessory(shown.Master, luck: 0, shown.Master.CanDeal);
        }
        else
        {
            Heading.ShowRecipe(shown.Master);
        }

        // Set after the heading has filled the picture, so that the dimming applies to what is now
        // shown.
        Heading.Picture.IsDimmed = shown.IsGrayoutIcon;
        Desc.Text = shown.Master.Desc;
        BaseSkills.ShowSkills(shown.BaseSkills);
    }

    public IObservable<Unit> OnClickLuckBonus()
    {
        // Stays null for a bazaar item and for a recipe, so that the popup gets no luck of the
        // player's own to go by.
        var luck = accessory is { AccessoryDetailType: not AccessoryDetailType.BazaarItem } ? accessory.Luck : default(int?);
        // An accessory that brings its own luck bonuses needs no request; with none, or for a
        // recipe, they are taken from the recipe's info.
        return accessory is { LuckBonusResponses.Length: > 0 }
            ? NavigationService.Current.ShowPopupAsync(new AccessoryDetailLuckBonusSceneArgs(accessory.AccessoryId, accessory.LuckBonusResponses, luck))
            : GetRecipe().SelectMany(info => NavigationService.Current.ShowPopupAsync(new AccessoryDetailLuckBonusSceneArgs(info.AccessoryId, info.LuckBonusResponses, luck)));
    }

    /// <summary>
    /// For a recipe the slot numbers are null and the quality falls back to CQ, so the list opens
    /// on its first tab with no skill greyed out.
    /// </summary>
    public IObservable<Unit> OnClickExtraSkillDetail() => GetRecipe().SelectMany(info => NavigationService.Current.ShowPopupAsync(
        new AccessorySkillListSceneArgs(info.AccessoryId, info.ExtraSkillsAll, accessory?.ExtraSkillNumbersBySlot, accessory?.Master.Quality ?? AccessoryQuality.CQ)));

    /// <summary>Asks the server once for each accessory that is shown.</summary>
    private IObservable<AccessoryCommonInfo> GetRecipe() => recipe is not null
        ? Observable.Return(recipe)
        : AccessoryCommonInfo.GetInfo(accessory!.Master.RecipeId).Select(static reply => new AccessoryCommonInfo(reply, AccessoryCommonInfoViewType.TypeA))
            .Do(info => recipe = info.RecipeId == accessory?.Master.RecipeId ? info : recipe);
}
