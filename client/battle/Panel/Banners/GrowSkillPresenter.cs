using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The badge over a player one of whose skills has just grown.</summary>
public sealed class GrowSkillPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<CommandSkill?>>
{
    /// <summary>The growth, in ten-thousandths of a level, from one look to the next.</summary>
    private const int Step = 1000;

    [Stored]
    private EffectController _effectController = null!;

    [Stored]
    private Image _image = null!;

    /// <summary>From a small growth to a large one.</summary>
    [Stored]
    private Sprite[] _alterImages = [];

    public override void Initialize(IReadOnlyReactiveProperty<CommandSkill?> grewSkill, SceneSharedParameters sceneShared) =>
        grewSkill.OfType<CommandSkill>().Subscribe(skill =>
        {
            _image.Sprite = _alterImages[Math.Clamp((skill.GrewRawLevel / Step) - 1, 0, _alterImages.Length - 1)];
            _effectController.Stop(false);
            _effectController.Play();
        }).AddTo(LifetimeDisposables);
}
