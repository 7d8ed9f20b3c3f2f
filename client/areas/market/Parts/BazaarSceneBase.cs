using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>A screen of the market.</summary>
public abstract class BazaarSceneBase : PlaceSceneBase
{
    /// <summary>The line above the screen, if it has one.</summary>
    [Stored]
    public BazaarStatusPresenter? Status { get; set; }

    public override bool UseDefaultTransitionAnimation => false;

    protected static BazaarContextInfo Context => ApplicationContext.Current.BazaarContextInfo!;

    protected static UserModel User => ApplicationContext.Current.User;

    protected override QuorinDynamicAsset<Sprite> Backdrop => AssetDefinitions.Get<Sprite>("textures_background_bazaar/bg_bazaar");

    protected override Action[] InitializeSteps => [() => Status?.Initialize(Unit.Default, SceneShared), InitializeCore];

    /// <summary>Shows what a search has found, or says that it was nothing.</summary>
    public static IObservable<Unit> OpenAccessoriesAsync(BazaarAccessory[] found, ReactiveProperty<AccessoryCategory>? category = null) =>
        found.Length == 0 ? TellNothingFound() : OpenAsync(new BazaarBuyAccessoryItemListSceneArgs(found, category));

    public static IObservable<Unit> OpenAccessoryAsync(int recipeId) => BazaarAccessory.SearchAccessory(recipeId, []).SelectMany(static found => OpenAccessoriesAsync(found));

    public static IObservable<Unit> OpenMaterialAsync(int materialId) => BazaarMaterial.GetSellMaterialList(materialId)
        .SelectMany(found => found.Length == 0 ? TellNothingFound() : OpenAsync(new BazaarBuyMaterialItemListSceneArgs(materialId, found)));

    /// <summary>How much of the player's stall is taken.</summary>
    protected static string ListedText(int count, Color whileFree) => Term.Bazaar.OnReleaseNumTop.With(
        $"{count}/{Context.MaxReleaseNum}".ToEnclosedInColorTag(count < Context.MaxReleaseNum ? whileFree : SolvaneColor.UIFontColor.Warning));

    protected static IObservable<Unit> OpenAsync(SceneArgsBase scene) => NavigationService.Current.NavigateAsync(scene, keepCurrentScene: scene is PopupSceneArgsBase);

    protected static IObservable<Unit> TellNothingFound() =>
        OpenAsync(new BazaarMessagePopUpSceneArgs(Term.Bazaar.BuyAccessoryNotFountTitle.GetTerm(), Term.Bazaar.BuyAccessoryNotFountContent.GetTerm()));

    protected void Lead(Button button, Func<SceneArgsBase> scene) => BindClick(button, () => OpenAsync(scene()));
}

/// <summary>A screen of the market that is one list.</summary>
public abstract class BazaarListSceneBase : BazaarSceneBase
{
    [Stored]
    public BazaarBoard Board { get; set; } = null!;

    /// <summary>Whether accessories show their base skills or their extra ones.</summary>
    protected bool IsShowBaseEffect { get; set; } = true;

    protected BazaarAction SwitchInfo => BazaarAction.Of((IsShowBaseEffect ? Term.Accessory.BaseEffect : Term.Accessory.ExtraEffect).GetTerm(), () =>
    {
        IsShowBaseEffect = !IsShowBaseEffect;
        ShowList(keepsPlace: true);
    });

    protected override void InitializeCore() => Board.Initialize(Unit.Default, SceneShared);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => IsRenewed(arrival) ? LoadListAsync() : Observable.ReturnUnit();

    protected sealed override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Begin();
        }

        if (IsRenewed(arrival))
        {
            ShowList(keepsPlace: arrival != Arrival.Anew);
        }
    }

    /// <summary>Whether the list is fetched anew. Who comes back to what a search has found sees it as they left it.</summary>
    protected virtual bool IsRenewed(Arrival arrival) => true;

    protected abstract IObservable<Unit> LoadListAsync();

    /// <summary>Takes back what the player has chosen on the screen before.</summary>
    protected virtual void Begin()
    {
    }

    protected abstract void ShowList(bool keepsPlace = false);

    /// <summary>A button that changes the list, which then begins at its top.</summary>
    protected BazaarAction Rearrange(string caption, Action change) => BazaarAction.Of(caption, () =>
    {
        change();
        ShowList();
    });
}

/// <summary>A menu of the market, beside its keeper.</summary>
public abstract class BazaarMenuSceneBase : BazaarSceneBase
{
    public override bool HasHeader => true;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new NaviCharaCampSceneArgs((int)NaviCharaFigureId.Bazaar));

    protected static bool KnowsAccessories => ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;

    protected override SceneArgsBase WayOut => new BazaarTopSceneArgs();

    protected abstract NaviCharaCampMessageCategory Talk { get; }

    protected virtual NaviCharaCampMessage[] MoreTalk => [];

    protected virtual bool Greets => true;

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        if (Greets)
        {
            ApplicationContext.Current.NaviCharaCamp.SetNaviCharaCampMessages(Talk, MoreTalk, ignoreIsLeaved: true, forceEnterMessage: null);
        }

        return base.OnEnter(options);
    }
}
