using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

/// <param name="loadingDisplay">Covers the screen already. The meal hides it, and shows it again at the end.</param>
/// <param name="info">What is eaten.</param>
/// <param name="isUnion">It comes from another guild's pot.</param>
public sealed class CookingEatAnimationSceneArgs(LoadingDisplay loadingDisplay, CookingEatInfoResponse info, bool isUnion) : SolvaneSceneArgsBase(SceneNames.CookingEatAnimation)
{
    public LoadingDisplay Loading => loadingDisplay;

    public CookingEatInfoResponse AnimationInfo => info;

    public bool IsUnion => isUnion;
}

/// <summary>瑪門 eats the dish. The clips of the meal say when which part of the screen comes.</summary>
public sealed class CookingEatAnimationScene : CookingSceneBase
{
    private const double Tick = 0.03;
    private const int FadeTicks = 16;
    private const string SignBone = "tool_R";

    private static readonly Logger logger = new(nameof(CookingEatAnimationScene));

    private readonly ReactiveProperty<AvatarIconParameter?> mvpAvatar = new();
    private SceneObject? mealTemplate;
    private SceneObject? virarirTemplate;
    private SceneObject? virarirHandsTemplate;
    private Animator? animationRoot;
    private SceneObject? virarir;
    private SceneObject? virarirHands;
    private SceneObject? potEffectFront;
    private SceneObject? potEffectBack;

    /// <summary>Who is refused on the way in never leaves, so it goes with the scene at the latest.</summary>
    private SolvaneAudioResource? audioResource;

    private bool isShowReward;
    private int heartFirst;
    private int heartend;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public UIElement NextButtonOkImage { get; set; } = null!;

    [Stored]
    public UIElement NextButtonNextImage { get; set; } = null!;

    [Stored]
    public CookingPotImagePresenter PotImage { get; set; } = null!;

    [Stored]
    public PanelBase PotFoodNamePanel { get; set; } = null!;

    [Stored]
    public TextElement PotFoodNameText { get; set; } = null!;

    [Stored]
    public Transform WaterEffectRoot { get; set; } = null!;

    [Stored]
    public RectTransform PotEffectFrontPositionRect { get; set; } = null!;

    [Stored]
    public RectTransform PotEffectBackPositionRect { get; set; } = null!;

    [Stored]
    public UIElement FoodWindowPanel { get; set; } = null!;

    [Stored]
    public TextElement FoodNameText { get; set; } = null!;

    [Stored]
    public ImageElement FoodImageIcon { get; set; } = null!;

    [Stored]
    public ImageElement FoodQuarityImage { get; set; } = null!;

    /// <summary>From the lowest quality to the highest.</summary>
    [Stored]
    public Sprite[] FoodQuarityImageSprites { get; set; } = [];

    [Stored]
    public TextElement IsOrderCompleteText { get; set; } = null!;

    [Stored]
    public TextElement NormalUseNumText { get; set; } = null!;

    [Stored]
    public TextElement RareUseNumText { get; set; } = null!;

    [Stored]
    public ImageGaugePresenter Gauge { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter MVPAvatarIcon { get; set; } = null!;

    [Stored]
    public TextElement MVPUserNameText { get; set; } = null!;

    [Stored]
    public TextElement MVPUseMaterialNumText { get; set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public ImageElement MVPRoleIconImage { get; set; } = null!;

    [Stored]
    public UIElement RewardWindowPanel { get; set; } = null!;

    [Stored]
    public ImageElement RewardIcon { get; set; } = null!;

    [Stored]
    public TextElement RewardNameText { get; set; } = null!;

    [Stored]
    public TextElement RewardNumText { get; set; } = null!;

    [Stored]
    public PanelBase FoodCommentWindow { get; set; } = null!;

    [Stored]
    public TextElement FoodCommentText { get; set; } = null!;

    [Stored]
    public PanelBase EndCommentWindow { get; set; } = null!;

    /// <summary>The score that the eater holds up.</summary>
    [Stored]
    public BoneFollower PointTextRoot { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    private CookingEatAnimationSceneArgs args => (CookingEatAnimationSceneArgs)RawArg!;

    private CookingFoodResponse food => args.AnimationInfo.Food;

    private UserResponse mvp => args.AnimationInfo.MvpUser;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ =>
    {
        PlaceAt(potEffectFront!.Transform, PotEffectFrontPositionRect);
        PlaceAt(potEffectBack!.Transform, PotEffectBackPositionRect);
        WaterEffectRoot.SceneObject.SetActive(true);
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, 0.2f, 1);
        StartMeal();
        return args.Loading.Hide();
    });

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, 1);
        audioResource?.Dispose();
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        PotImage.Initialize(null, SceneShared);
        MVPAvatarIcon.Initialize(mvpAvatar, SceneShared);
        BindClick(NextButton, GoOn);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        audioResource = SolvaneAudioResource.Request("EventSe_Nabe")?.AddTo(LifetimeDisposables);
        return Observable.WhenAll(
            CookingAssets.MealAsync().Do(template => mealTemplate = template).ToUnit(),
            CookingAssets.EaterAsync("Virarir").Do(template => virarirTemplate = template).ToUnit(),
            CookingAssets.EaterAsync("VirarirHands").Do(template => virarirHandsTemplate = template).ToUnit(),
            CookingAssets.StageEffectAsync("VfxNabeWaterFront").Do(template => potEffectFront ??= template?.Copy(WaterEffectRoot)).ToUnit(),
            CookingAssets.StageEffectAsync("VfxNabeWaterBack").Do(template => potEffectBack ??= template?.Copy(WaterEffectRoot)).ToUnit(),
            PotImage.UpdateAllImage(args.AnimationInfo.PotType, args.AnimationInfo.PotJewelNum),
            audioResource!.WaitForDone(),
            base.ArriveAsync(arrival));
    }

    protected override void Fill(Arrival arrival)
    {
        var info = args.AnimationInfo;
        isShowReward = info.SatisfactionReward is not null && !args.IsUnion;
        heartFirst = CookingModel.ToTwentieths(info.SatisfactionGauge.BeforeValue, info.SatisfactionGauge.MaxValue);
        heartend = CookingModel.ToTwentieths(info.SatisfactionGauge.AfterValue, info.SatisfactionGauge.MaxValue);
        WaterEffectRoot.SceneObject.SetActive(false);
        PointTextRoot.SceneObject.SetActive(false);
        PotImage.ShowInPlace(true);
        foreach (var part in (Component[])[NextButton, FoodWindowPanel, RewardWindowPanel, FoodCommentWindow, EndCommentWindow, PotFoodNamePanel])
        {
            part.ShowInPlace(false);
        }

        FillTexts();
        ShowReward();
        animationRoot = Add(mealTemplate)?.GetComponent<Animator>();
        (virarir, virarirHands) = (Add(virarirTemplate), Add(virarirHandsTemplate));
        SetTable();
    }

    private IObservable<Unit> GoOn()
    {
        if (!isShowReward)
        {
            return args.Loading.Show().SelectMany(static _ => Navigation.NavigateBackWithUnloadSelfAsync(true));
        }

        isShowReward = false;
        foreach (var part in (Component[])[NextButton, FoodWindowPanel, FoodCommentWindow])
        {
            part.ShowInPlace(false);
        }

        animationRoot!.SetBool("present_scene", true);
        return Observable.ReturnUnit();
    }

    private void StartMeal()
    {
        if (animationRoot is not { } meal)
        {
            return;
        }

        meal.SceneObject.SetActive(true);
        meal.SetInteger("heart_first", heartFirst);
        meal.SetInteger("heart_end", heartend);
        meal.SetBool("cutin", food.Quality != CookingQuality.C);
        meal.SetInteger("score", food.Score);
        meal.SetInteger("didezu_face", (int)args.AnimationInfo.EmotionType);
        meal.SetBool("gauge_on", !args.IsUnion);
        meal.SetBool("no_change", heartend == heartFirst);
    }

    private void FillTexts()
    {
        (PotFoodNameText.Text, FoodNameText.Text) = (food.Name, food.Name);
        IsOrderCompleteText.Text = food.IsOrderComplete ? "達成" : "未達成";
        (NormalUseNumText.Text, RareUseNumText.Text) = ($"{food.UseNormalMaterialNum}個", $"{food.UseRareMaterialNum}個");
        FoodCommentText.Text = args.AnimationInfo.Message;
        PointTextRoot.GetComponentInChildren<Text>(true)!.text = $"{food.Score}";
        FoodQuarityImage.Sprite = FoodQuarityImageSprites.ElementAtOrDefault(((int)food.Quality / 10) - 1) ?? FoodQuarityImage.Sprite;
        Gauge.Initialize(new ReactiveProperty<int>(heartend), SceneShared);
        mvpAvatar.Value = new(mvp.DisplayJobId, mvp.AvatarInfo);
        (MVPUserNameText.Text, MVPUseMaterialNumText.Text) = (mvp.Name, $"食材放入數：{args.AnimationInfo.MvpUserUseMaterialCount}");
        MVPRoleIconImage.Sprite = RoleIconMiniAtlas.GetSprite(mvp.CurrentRoleType);
    }

    private void ShowReward()
    {
        if (args.AnimationInfo.SatisfactionReward is { } record)
        {
            var reward = SolvaneObjectBase.Create(record);
            reward.Icon.SubscribeToImage(RewardIcon).AddTo(VisitDisposables);
            (RewardNameText.Text, RewardNumText.Text) = (reward.Name, reward.Num.AsCount());
        }
    }

    /// <summary>It can't be seen until the meal begins, and goes before the next.</summary>
    private SceneObject? Add(SceneObject? template)
    {
        var made = template?.Copy(Transform);
        made?.SetActive(false);
        made?.GetComponent<CookingEatAnimationTrigger>()?.Initialize(RecieveEvent, PlaySound, RecieveStringEvent);
        Disposable.Create(() => Destroy(made)).AddTo(VisitDisposables);
        return made;
    }

    private void SetTable()
    {
        if (animationRoot is not { } meal)
        {
            return;
        }

        virarir?.Transform.SetParent(meal.Transform, keepWorldPlace: false);
        virarirHands?.Transform.SetParent(meal.Transform, keepWorldPlace: false);
        if (virarir?.GetComponent<SkeletonRenderer>() is { } eater)
        {
            (PointTextRoot.SkeletonRenderer, PointTextRoot.BoneName) = (eater, SignBone);
            Observable.EveryUpdate().Subscribe(_ => PointTextRoot.Transform.LocalScale = meal.Transform.LocalScale).AddTo(VisitDisposables);
        }

        Show(food.CookingFoodAssets.LoadSpriteAsync().Do(picture => FoodImageIcon.Sprite = picture), "nabe_dish_core_nabeout", "nabe_dish_core_before");
        Show(food.CookingFoodDishAssets.LoadSpriteAsync(), "nabe_dish_core_after");
        if (args.AnimationInfo.SatisfactionReward is { } record)
        {
            Show(SolvaneObjectBase.Create(record).Icon, "item_object");
        }

        void Show(IObservable<Sprite?> picture, params string[] names)
        {
            SpriteRenderer[] places = [.. meal.SceneObject.GetComponentsInChildren<SpriteRenderer>(true).Where(place => names.Contains(place.SceneObject.Name))];
            picture.Subscribe(sprite => Array.ForEach(places, place => place.Sprite = sprite)).AddTo(VisitDisposables);
        }
    }

    private int RecieveEvent(int number)
    {
        logger.DebugFormat("<color=yellow>！Recieve Event {0}</color>", number);
        switch (number)
        {
            case 1:
                Fade(PotFoodNamePanel, isAppear: true);
                break;
            case 2 or 11:
                PointTextRoot.SceneObject.SetActive(number == 2);
                break;
            case 3:
                Fade(FoodCommentWindow, isAppear: true);
                Fade(FoodWindowPanel, isAppear: true);
                break;
            case 4:
                NextButton.Interactable = false;
                ShowButton(isLast: !isShowReward);
                break;
            case 6:
                ShowButton(isLast: true);
                break;
            case 5:
                Fade(EndCommentWindow, isAppear: true);
                Fade(RewardWindowPanel, isAppear: true);
                break;
            case 7:
                Fade(PotFoodNamePanel, isAppear: false);
                PotImage.ShowInPlace(false);
                WaterEffectRoot.SceneObject.SetActive(false);
                break;
            case 10:
                virarir?.SetActive(true);
                virarirHands?.SetActive(true);
                break;
        }

        return 0;
    }

    private int PlaySound(int number)
    {
        logger.DebugFormat("<color=yellow>♪Play Sound {0}</color>", number);
        if (number is >= 4 and <= 17)
        {
            var cue = number != 12 ? number : food.Quality switch
            {
                CookingQuality.SHQ => 14,
                CookingQuality.HQ => 13,
                _ => 12,
            };
            SolvaneAudioPlayer.SE.Play($"EventSe_Nabe_{cue:0000}");
        }

        if (number == 9)
        {
            SolvaneAudioPlayer.Voice.Play("gcv_015");
        }

        return 0;
    }

    private int RecieveStringEvent(string name)
    {
        virarir?.GetComponent<Animator>()?.SetTrigger(name);
        virarirHands?.GetComponent<Animator>()?.SetTrigger(name);
        return 0;
    }

    private void ShowButton(bool isLast)
    {
        NextButtonOkImage.ShowInPlace(isLast);
        NextButtonNextImage.ShowInPlace(!isLast);
        Fade(NextButton.GetComponent<UIElement>()!, isAppear: true, () => NextButton.Interactable = true);
    }

    private void Fade(UIElement target, bool isAppear, Action? then = null)
    {
        var group = target.SceneObject.GetOrAddComponent<GraphicGroup>();
        group.CollectChildGraphic(applyCurrentColor: false);
        SetAlpha(0);
        target.ShowInPlace(true);
        Observable.Interval(Tick).Take(FadeTicks).Subscribe(tick => SetAlpha((tick + 1f) / FadeTicks), () =>
        {
            target.ShowInPlace(isAppear);
            then?.Invoke();
        }).AddTo(LifetimeDisposables);

        void SetAlpha(float share) => group.SetColor(Color.White.WithAlpha(isAppear ? share : 1 - share), isGrayscale: false);
    }
}
