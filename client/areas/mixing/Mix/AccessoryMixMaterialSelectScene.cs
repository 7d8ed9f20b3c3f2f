using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryMixMaterialSelectSceneArgs(Accessory baseAccessory) : SolvaneSceneArgsBase(SceneNames.AccessoryMixMaterialSelect)
{
    public Accessory BaseAccessory => baseAccessory;
}

/// <summary>Where the player raises an accessory's luck: by mixing up to the ordinary cap, then by breaking that.</summary>
public sealed class AccessoryMixMaterialSelectScene : CrafterSceneBase
{
    private AccessoryMixMaterialSelect model = null!;

    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public AccessoryMixMaterialListPresenter AccessoryMixMaterialListPresenter { get; set; } = null!;

    [Stored]
    public AccessoryMixAnimationPresenter AccessoryMixAnimationPresenter { get; set; } = null!;

    [Stored]
    public TextElement LuckNum { get; set; } = null!;

    [Stored]
    public Button BaseChange { get; set; } = null!;

    [Stored]
    public Button SubmitNormal { get; set; } = null!;

    [Stored]
    public Button SubmitLimitbreak { get; set; } = null!;

    [Stored]
    public UIElement LuckMaxInfo { get; set; } = null!;

    [Stored]
    public UIElement LuckFullMaxInfo { get; set; } = null!;

    protected override SceneArgsBase WayOut => new AccessoryMixBaseSelectSceneArgs();

    private Accessory Chosen => ((AccessoryMixMaterialSelectSceneArgs)RawArg!).BaseAccessory;

    public static string GetSceneTitleByMixType(AccessoryMixType type) =>
        (type == AccessoryMixType.Mix ? Term.Accessory.AccessoryMixSceneTitle : Term.Accessory.AccessoryLimitBreakSceneTitle).GetTerm();

    protected override string GetSceneTitleCore() => GetSceneTitleByMixType(model.MixType);

    protected override void InitializeCore()
    {
        model = new(AccessoryMixAnimationPresenter);
        Card.Initialize(Unit.Default, SceneShared);
        AccessoryMixMaterialListPresenter.Initialize(model, SceneShared);
        AccessoryMixAnimationPresenter.Initialize(Unit.Default, SceneShared);
        model.BaseAccessory.Subscribe(Card.ShowAccessory).AddTo(LifetimeDisposables);
        model.OnChanged.Subscribe(_ => ShowState()).AddTo(LifetimeDisposables);
        model.Materials.Where(materials => IsActive && Tutorial.IsMixTutorial && materials.Length > 0).Subscribe(_ => AskToMix()).AddTo(LifetimeDisposables);
        BindClick(BaseChange, () => GlobalBack(GlobalBackType.TitleBar));
        BindClick(SubmitNormal, Submit);
        BindClick(SubmitLimitbreak, Submit);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            model.Reset(Chosen);
        }
    }

    protected override IObservable<Unit> OnArrival() => !Tutorial.IsMixTutorial ? base.OnArrival() : ScreenLesson.Run(
        Lesson.AskFor(
            () => AccessoryMixMaterialListPresenter.OpenSelectButton,
            ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixMaterialSelectTitle1, Term.Accessory.TutorialAccessoryMixMaterialSelectBody1, VerticalAlignment.Bottom)),
        Observable.Defer(model.OpenSelectPopUp));

    private void ShowState()
    {
        var (luck, hasMaterials) = (model.BaseAccessory.Value.Luck, model.Materials.Value.Length > 0);
        LuckNum.Text = hasMaterials ? $"{luck} → {$"{model.AfterLuck}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Increase)}" : model.MixType switch
        {
            AccessoryMixType.Mix => $"{luck}",
            AccessoryMixType.LimitBreak => $"{luck}{Term.Accessory.AccessoryMaxNormal.GetTerm()}",
            _ => $"{luck}[全滿]".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning),
        };
        SubmitNormal.Show(model.MixType == AccessoryMixType.Mix);
        SubmitNormal.Interactable = hasMaterials;
        SubmitLimitbreak.Show(model.MixType == AccessoryMixType.LimitBreak && hasMaterials);
        LuckMaxInfo.Show(model.MixType == AccessoryMixType.LimitBreak && !hasMaterials);
        LuckFullMaxInfo.Show(model.MixType == AccessoryMixType.LimitBroken);
        if (IsActive)
        {
            Titlebar.Instance.Title.Value = GetSceneTitleCore();
        }
    }

    /// <summary>The lesson goes on when the popup with the materials has closed.</summary>
    private void AskToMix() => ScreenLesson.Run(
        SolvaneNavigationService.Current!.WaitCurrentNavigationEnd(), Observable.NextFrame(), Lesson.AskFor(() => SubmitNormal), Observable.Defer(SubmitTutorial)).Subscribe().AddTo(LifetimeDisposables);

    private IObservable<Unit> SubmitTutorial() => Accessory.GetTutorialAccessoryBase().SelectMany(model.AfterMixTutorial);

    /// <summary>Asks about what the player may not have noticed, and mixes without more ado if the materials are plain.</summary>
    private IObservable<Unit> Submit() => CheckEquipedAccessoryByAllDeck()
        .SelectMany(goesOn => goesOn ? CheckLuckOver() : Observable.Return(false))
        .SelectMany(goesOn => !goesOn ? Observable.ReturnUnit()
            : model.Materials.Value.Any(static material => material.Quality >= AccessoryQuality.HQ)
                ? NavigationService.Current.NavigateAsync(new AccessoryMixMaterialConfirmSceneArgs(model), keepCurrentScene: true)
                : model.Mix().SelectMany(model.AfterMix).WithHubClosed());

    private IObservable<bool> CheckEquipedAccessoryByAllDeck() => model.Materials.Value.Any(static material => material.IsEquipDeck)
        ? NavigationService.Current.PopupAsync<bool>(new ImportantlyExecutePopupSceneArgs(
            "裝備中的飾品", "裝備此飾品的\n牌組已存在\n\n要從裝備中解除\n作為合成素材使用嗎？\n\n※相對地，將裝備合成後的飾品", "合成", executeAction: null, isExecuteButtonRight: true))
        : Observable.Return(true);

    private IObservable<bool> CheckLuckOver() => model.BaseAccessory.Value is { MixType: AccessoryMixType.Mix } piece && piece.Luck + model.AddLuck > piece.MaxNormalMixLuck
        ? NavigationService.Current.PopupAsync<bool>(new AccessoryMixLuckOverConfirmSceneArgs(model.LuckCap))
        : Observable.Return(true);
}
