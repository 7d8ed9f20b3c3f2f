using Solvane.Quorin.Areas.Battle.Scripts.Skill;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A skill's place in the queue, on its button. It fidgets while the whole queue waits for this skill.</summary>
public sealed class ReserveNumber : ScriptComponent
{
    [Stored]
    private Text _number = null!;

    /// <summary>Knows the flag "Blocks".</summary>
    [Stored]
    public Animator ReserveAnimator { get; private set; } = null!;

    public IDisposable Follow(ReservableSkill skill) => Observable
        .CombineLatest(skill.ReserveNo, skill.IsCharging, skill.HasEnoughPoint, static (place, isCharging, isEnough) => (place, isHeldUp: isCharging || !isEnough))
        .Subscribe(state =>
        {
            SceneObject.SetActive(state.place is not null);
            _number.text = $"{state.place}";
            ReserveAnimator.SetBool("Blocks", state is { place: 1, isHeldUp: true });
        });
}
