using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class TotalLoginBonusSceneArgs(TotalLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.TotalLoginBonus)
{
    public TotalLoginBonusInfo Info { get; } = info;
}

/// <summary>Celebrates a number of days on which the player has come: first what it brings, then what comes next and when.</summary>
public sealed class TotalLoginBonusScene : SolvaneSceneBase
{
    private readonly SerialDisposable announcement = new();
    private EffectController bonusCurrent = null!;
    private EffectController bonusNext = null!;
    private EffectController itemCurrent = null!;
    private EffectController itemNext = null!;

    /// <summary>Seconds from the number of days to the reward.</summary>
    [Stored]
    public double ItemCurrentAnimationTime { get; set; } = 0.9;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public Button ToMissionButton { get; set; } = null!;

    /// <summary>What the effects are put below.</summary>
    [Stored]
    public PanelBase EffectRoot { get; set; } = null!;

    [Stored]
    public ImagePanel BackgroundImage { get; set; } = null!;

    [Stored]
    public ImageElement LogoTop { get; set; } = null!;

    [Stored]
    public ImageElement LogoBottomPre { get; set; } = null!;

    [Stored]
    public ImageElement LogoBottomAfter { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundTopLeft { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundTopRight { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundBottomLeft { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundBottomRight { get; set; } = null!;

    [Stored]
    public ImagePanel LogoThisTime { get; set; } = null!;

    [Stored]
    public ImagePanel LogoNext { get; set; } = null!;

    [Stored]
    public ImagePanel AchieveImage { get; set; } = null!;

    [Stored]
    public ImagePanel AchieveImageNext { get; set; } = null!;

    /// <summary>What belongs to this time's reward only.</summary>
    [Stored]
    public PanelBase CurrentLabelsBase { get; set; } = null!;

    /// <summary>What belongs to the next reward only, with its buttons.</summary>
    [Stored]
    public PanelBase NextButtonsBase { get; set; } = null!;

    /// <summary>The middle of the effects.</summary>
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    private TotalLoginBonusInfo Info => ((TotalLoginBonusSceneArgs)RawArg!).Info;

    public override bool AutoUnload => true;

    public override IObservable<Unit> ActivateNextFrameAsync() => Observable.ReturnUnit();

    public override IObservable<Unit> OnEnter(NavigationOptions options) => base.OnEnter(options).SelectMany(static _ => LoadingDisplay.GetSceneChange().Hide()).Do(_ => PlayCurrentAnimation());

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        LoadingDisplay.GetSceneChange().Show().Subscribe();

        return base.OnLeave(options);
    }

    public void PlayCurrentAnimation()
    {
        bonusCurrent.Play();
        announcement.Disposable = Observable.Timer(ItemCurrentAnimationTime).Subscribe(_ => itemCurrent.Play());
    }

    protected override void InitializeCore()
    {
        announcement.AddTo(LifetimeDisposables);
        BindClick(OkButton, GoOn);
        BindClick(CloseButton, Close);
        BindClick(ToMissionButton, static () =>
        {
            ApplicationContext.Current.HomeLoginBonusObservable =
                Observable.Defer(static () => NewsNavigation.NavigateByNavigationType(NewsNavigationType.Mission));
            return Close();
        });
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        var reward = Info.Reward;
        return Observable.WhenAll(LoadIcon(reward.CurrentItem), LoadIcon(reward.NextItem)).SelectMany(icons => CreateAssetInfo().Do(_ =>
        {
            Fill(bonusCurrent, itemCurrent, reward.CurrentLoginDays, reward.CurrentItem, icons[0]);
            Fill(bonusNext, itemNext, reward.NextLoginDays, reward.NextItem, icons[1]);
        }));
    }

    private static IObservable<Unit> Close() => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();

    private static IObservable<Sprite?> LoadIcon(SolvaneObjectResponse? item) =>
        item is null ? Observable.Return<Sprite?>(null) : SolvaneObjectBase.Create(item).Icon.Take(1);

    private static void Fill(EffectController days, EffectController reward, long count, SolvaneObjectResponse? item, Sprite? icon)
    {
        if (item is not null)
        {
            days.GetComponent<TotalLoginBonusAnimation>()!.SetDigits((int)count);
            reward.GetComponent<TotalLoginBonusAnimation>()!.SetInfo(SolvaneObjectBase.Create(item).Name, item.Num, icon);
        }
    }

    private static IObservable<T?> LoadTotalLoginBonusAsset<T>(AssetInfo info)
        where T : class => QuorinDynamicAsset.InBundle<T>(info.AssetBundleName, $"Assets/ExternalResources/{info.AssetPath}").LoadAsync();

    private static IObservable<Unit> CreateSprite(ImageElement image, AssetInfo info) =>
        LoadTotalLoginBonusAsset<Sprite>(info).Do(sprite => image.Sprite = sprite).ToUnit();

    private static IObservable<Unit> CreateSprite(ImagePanel image, AssetInfo info) =>
        LoadTotalLoginBonusAsset<Sprite>(info).Do(sprite => image.Sprite = sprite).ToUnit();

    /// <summary>Loads an effect and puts it in its place, where it waits.</summary>
    private IObservable<EffectController> CreateEffect(AssetInfo info) => LoadTotalLoginBonusAsset<SceneObject>(info).Select(template =>
    {
        var fitter = EffectRoot.SceneObject.AddComponent<EffectPositionFitter>();
        fitter.Effect = template ?? throw new FileNotFoundException($"The effect '{info.AssetName}' is missing.");
        (fitter.EffectRoot, fitter.BasePanel) = (EffectRoot.SceneObject, BasePanel);
        fitter.Initialize();
        return fitter.Controller;
    });

    private IObservable<Unit> CreateAssetInfo()
    {
        return Observable.WhenAll(
            CreateSprite(BackgroundTopLeft, Shared("frame_top")),
            CreateSprite(BackgroundTopRight, Shared("frame_top")),
            CreateSprite(BackgroundBottomLeft, Shared("frame_bottom")),
            CreateSprite(BackgroundBottomRight, Shared("frame_bottom")),
            CreateSprite(BackgroundImage, new("textures_background_loginbonus_totallogin", "bg_total_loginbonus", "Textures/Background/LoginBonus/TotalLogin/bg_total_loginbonus.tga")),
            CreateSprite(LogoTop, Part("logo_top", "logo_total_loginbonus")),
            CreateSprite(LogoBottomPre, Part("logo_bottom_pre", "txt_get_reward")),
            CreateSprite(LogoBottomAfter, Part("logo_bottom_after", "txt_look_forward")),
            CreateSprite(AchieveImage, Part("achieve_image", "txt_next")),
            CreateSprite(AchieveImageNext, Part("achieve_image_next", "txt_this_time")),
            CreateSprite(LogoNext, Part("logo_next", "icon_next")),
            CreateSprite(LogoThisTime, Part("logo_this_time", "icon_this_time")),
            CreateEffect(Effect("item_next", "VfxTotalLoginBonusItem_next")).Do(effect => itemNext = effect).ToUnit(),
            CreateEffect(Effect("item_now", "VfxTotalLoginBonusItem_now")).Do(effect => itemCurrent = effect).ToUnit(),
            CreateEffect(Effect("next", "VfxTotalLoginBonusNext")).Do(effect => bonusNext = effect).ToUnit(),
            CreateEffect(Effect("now", "VfxTotalLoginBonusNow")).Do(effect => bonusCurrent = effect).ToUnit());

        static AssetInfo Shared(string name) => new("textures_loginbonus_shared", name, $"Textures/LoginBonus/Shared/{name}.tga");
        static AssetInfo Part(string name, string file) => new("textures_loginbonus_totallogin_parts", name, $"Textures/LoginBonus/TotalLogin/Parts/{file}.tga");
        static AssetInfo Effect(string name, string file) => new("effects_loginbonus_totallogin", name, $"Effects/LoginBonus/TotalLogin/{file}.prefab");
    }

    private IObservable<Unit> GoOn()
    {
        if (Info.Reward.NextItem is null)
        {
            return Close();
        }

        // A quick player doesn't wait for this time's reward.
        announcement.Disposable = null;
        OkButton.GetComponent<UIElement>()!.Visibility.Value = CurrentLabelsBase.Visibility.Value = Visibility.Hidden;
        NextButtonsBase.Visibility.Value = Visibility.Visible;
        End(itemCurrent);
        End(bonusCurrent);
        itemNext.Play();
        bonusNext.Play();
        return Observable.ReturnUnit();

        static void End(EffectController effect)
        {
            effect.Stop(false);
            effect.SceneObject.SetActive(false);
        }
    }
}
