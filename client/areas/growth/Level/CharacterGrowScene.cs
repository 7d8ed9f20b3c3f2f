using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>Raises the level of one character.</summary>
public sealed class CharacterGrowScene : SingleGrowSceneBase<CharacterGrowSingle>
{
    [Stored]
    public CharacterGrowSelectedMaterialsPresenter SelectedPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowTotalExpPresenter ExpPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowStatusPresenter StatusPresenter { get; set; } = null!;

    [Stored]
    public DeployedEffectPositionFitter EvolutionButtonEffect { get; set; } = null!;

    [Stored]
    public Button EvolutionButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override SceneArgsBase WayOut => new EquipGrowMenuSceneArgs();

    protected override int? RememberedGroupId => ApplicationContext.Current.User.CharacterGrowSetCharacterGroupId;

    private TutorialCharacterGrow Lesson => field ??= new(this);

    public static HomingLightEffectType GetEffectTypeFromExp(long totalExp) => GetStrength(totalExp, 5000, 10000);

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (TutorialCharacterGrow.CanNavigateTutorial)
        {
            Lesson.NavigateTutorial();
        }
    }

    /// <summary>The way to the evolution opens with a glitter, during which nothing can be pressed.</summary>
    public IObservable<Unit> StartEvolutionButtonAppearAnimation()
    {
        if (CharacterGrow.Character is not { CanEvolution: true })
        {
            return Observable.ReturnUnit();
        }

        EvolutionButton.ShowInPlace(false);
        EvolutionButtonEffect.Controller.Play();
        AnimationState.Value = GrowAnimationState.ForcedProcess;
        return Observable.Timer(0.5)
            .Do(_ => SetEvolutionButtonVisibility())
            .Delay(1)
            .Do(_ => EvolutionButtonEffect.Controller.Stop(clear: false))
            .Ensure(() => AnimationState.Value = GrowAnimationState.None)
            .ToUnit();
    }

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterGrow.GetTerm();

    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && ApplicationContext.Current.Tutorial!.IsMainTutorialEnd;

    protected override CharacterGrowSingle CreateModel() => new(Manager);

    protected override GrowMaterialSelectedElement[] InitializeViews()
    {
        SelectedPresenter.Initialize(CharacterGrow, SceneShared);
        ExpPresenter.Initialize(CharacterGrow, SceneShared);
        StatusPresenter.Initialize(CharacterGrow, SceneShared);
        EvolutionButtonEffect.Initialize();
        CharacterGrow.UpdateMaterials.Subscribe(_ => SetEvolutionButtonVisibility()).AddTo(LifetimeDisposables);
        BindClick(EvolutionButton, () => NavigationService.Current.NavigateAsync(
            new CharacterEvolutionSceneArgs { CharacterGroupId = CharacterGrow.Character?.CharacterGroupId }));
        return SelectedPresenter.Elements;
    }

    protected override IObservable<Unit> GrowAsync() => (TutorialCharacterGrow.CanNavigateTutorial ? Lesson.GrowExecute() : CharacterGrow.GrowExecute()).SelectMany(used =>
    {
        CharacterGrow.ResetMaterials();
        StatusPresenter.ChangeButtonImage.ShowInPlace(false);
        SelectedPresenter.ShowInPlace(false);
        return AnimationPresenter.StartAnimation(GetEffectTypeFromExp(CharacterGrow.TotalExp.Value), used.Count, isGreat: false);
    }).Ensure(() => SelectedPresenter.ShowInPlace(true));

    protected override IObservable<Unit> ShowResultAsync() => StatusPresenter.GaugeAnimation(CharacterGrow.GetGrowAnimationParams());

    protected override IObservable<Unit> AfterGrowAsync() => StartEvolutionButtonAppearAnimation();

    private void SetEvolutionButtonVisibility() => EvolutionButton.Show(CharacterGrow.Character is { CanEvolution: true });
}
