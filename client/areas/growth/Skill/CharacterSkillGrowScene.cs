using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>Raises the command skill of one character, with luck.</summary>
public sealed class CharacterSkillGrowScene : SingleGrowSceneBase<CharacterSkillGrow>
{
    [Stored]
    public CharacterGrowSelectedMaterialsPresenter SelectedMaterialPresenter { get; set; } = null!;

    [Stored]
    public SkillGrowStatusPresenter StatusPresenter { get; set; } = null!;

    [Stored]
    public UIElement RateTextArea { get; set; } = null!;

    [Stored]
    public TextElement RateText { get; set; } = null!;

    [Stored]
    public TextElement RateDetailText { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new CharacterSkillGrowBackGroundSceneArgs());

    protected override int? RememberedGroupId => ApplicationContext.Current.User.CharacterSkillGrowSetCharacterGroupId;

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterSkillGrow.GetTerm();

    protected override CharacterSkillGrow CreateModel() => new(Manager);

    /// <summary>Who comes back finds the materials that they had chosen, unless the character has changed meanwhile.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Back || CharacterGrow.Character != CharacterGrow.Latest)
        {
            base.Fill(arrival);
        }
    }

    protected override GrowMaterialSelectedElement[] InitializeViews()
    {
        SelectedMaterialPresenter.Initialize(CharacterGrow, SceneShared);
        StatusPresenter.Initialize(CharacterGrow, SceneShared);

        // The chance stays in view while the lights fly.
        CharacterGrow.UpdateMaterials.ToUnit()
            .Merge(AnimationState.ToUnit())
            .Where(_ => AnimationState.Value != GrowAnimationState.ForcedProcess)
            .Subscribe(_ => ShowRate())
            .AddTo(LifetimeDisposables);
        return SelectedMaterialPresenter.Elements;
    }

    protected override IObservable<Unit> GrowAsync() => CharacterGrow.GrowExecute().SelectMany(used =>
    {
        var strength = GetStrength(CharacterGrow.GetLevelUpRate(), 50, 100);
        CharacterGrow.ResetMaterials();
        return AnimationPresenter.StartAnimationSkill(strength, used.Count, used.Result).ToUnit();
    });

    protected override IObservable<Unit> ShowResultAsync() => StatusPresenter.LevelUpAnimation(CharacterGrow.GetSkillGrowAnimationParams());

    private void ShowRate()
    {
        var (rate, bonus) = (CharacterGrow.GetLevelUpRate(), (CharacterGrow.Character?.SkillAccumulationBonusRate ?? 0) / 100);
        RateText.Text = Term.Character.SkillLevelUpRate.GetTermFormat(rate + bonus, SolvaneColor.UIFontColor.Normal.ConvertColorCode());
        RateDetailText.Text = Term.Character.SkillLevelUpDetailRate.GetTermFormat(rate, bonus, SolvaneColor.UIFontColor.Emphasis1.ConvertColorCode());
        RateTextArea.ShowInPlace(rate >= 1);
    }
}

public sealed class CharacterSkillGrowBackGroundSceneArgs() : SolvaneSceneArgsBase(SceneNames.CharacterSkillGrowBackGround);

/// <summary>The scenery behind the growth of skills.</summary>
public sealed class CharacterSkillGrowBackGroundScene : SolvaneSceneBase
{
    public override IObservable<Unit> ActivateNextFrameAsync() => Observable.ReturnUnit();

    protected override void InitializeCore()
    {
    }
}
