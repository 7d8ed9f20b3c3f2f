using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The skill that is to grow, and its level, which counts up when it has.</summary>
public sealed class SkillGrowStatusPresenter : SolvanePresenterBase<CharacterSkillGrow>
{
    private static readonly Color withoutCharacter = new(0.5f, 0.5f, 0.5f);

    private readonly ReactiveProperty<ViewableCommandSkill?> skill = new();

    [Stored]
    public CommandSkillDetailPresenter SkillDetailPresenter { get; set; } = null!;

    [Stored]
    public CharacterFacePresenter CharacterImage { get; set; } = null!;

    [Stored]
    public UIElement StatusArea { get; set; } = null!;

    [Stored]
    public UIElement EmptyFrame { get; set; } = null!;

    [Stored]
    public Button TapArea { get; set; } = null!;

    [Stored]
    public TextElement SkillLevelText { get; set; } = null!;

    [Stored]
    public TextElement SkillMaxLevelText { get; set; } = null!;

    [Stored]
    public DeployedEffectPositionFitter LvupTextEffect { get; set; } = null!;

    [Stored]
    public ImageElement[] ArrowImages { get; set; } = [];

    [Stored]
    public UIElement WarningLevelMaxPanel { get; set; } = null!;

    public override void Initialize(CharacterSkillGrow model, SceneSharedParameters sceneShared)
    {
        SkillDetailPresenter.Initialize(skill, sceneShared);
        LvupTextEffect.Initialize();
        model.ChangeCharacterAndResetMaterials.StartWith(model.Character).Subscribe(SetStatus).AddTo(LifetimeDisposables);
        TapArea.SubscribeClick(sceneShared.CanUserInput, () => GrowCharacterSelectScene.OpenAsync(CharacterGrowCategory.Skill, model.Character))
            .AddTo(LifetimeDisposables);
    }

    public void SetStatus(Character? character)
    {
        StatusArea.ShowInPlace(character is not null);
        EmptyFrame.Show(character is null);
        var isMax = character?.SkillLevel >= character?.MaxSkillLevel;
        WarningLevelMaxPanel.ShowInPlace(isMax);
        foreach (var arrow in ArrowImages)
        {
            arrow.Source!.Color = character is null ? withoutCharacter : Color.White;
            arrow.ShowInPlace(!isMax);
        }

        if (character is null)
        {
            return;
        }

        skill.Value = character.CommandSkill;
        CharacterImage.SetCharacter(character.CharacterId);
        SkillLevelText.Text = $"{character.SkillLevel:0.0}";
        SkillMaxLevelText.Text = $"[{Term.Character.LabelMax.GetTerm()}{character.MaxSkillLevel:0}]".ToEnclosedInColorTag(SolvaneColor.UIFontColor.SkillParamLabel);
    }

    /// <summary>Counts up by whole levels. Disposing stops it where it is.</summary>
    public IObservable<Unit> LevelUpAnimation(SkillGrowAnimationParams param) =>
        GetSteps(param).Concat().LastOrDefaultAsync().Ensure(() => SkillLevelText.Source?.Color = SolvaneColor.UIFontColor.Normal);

    /// <summary>Each step is made when the one before has ended.</summary>
    private IEnumerable<IObservable<Unit>> GetSteps(SkillGrowAnimationParams param)
    {
        for (var level = param.LevelFrom; level < param.LevelTo; level++)
        {
            yield return Tint(Color.White, 0.35f);
            SkillLevelText.Text = $"{Math.Min(level + 1, param.LevelTo):0.0}";
            LvupTextEffect.Replay();
            SolvaneAudioPlayer.SE.Play("SE_0307");
            yield return Tint(SolvaneColor.UIFontColor.Increase, 0.35f);
            if (level + 1 >= param.LevelTo)
            {
                yield return Tint(SolvaneColor.UIFontColor.Normal, 0.2f);
            }
        }
    }

    private IObservable<Unit> Tint(Color color, float seconds) => GraphicColorTween.Add(SkillLevelText.SceneObject, seconds, color).OnCompletion();
}
