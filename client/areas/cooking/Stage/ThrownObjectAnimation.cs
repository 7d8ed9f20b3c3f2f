using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>A material that flies into the pot, turning over and over.</summary>
[RequiresComponent(typeof(SpriteRenderer))]
public sealed class ThrownObjectAnimation : ScriptComponent
{
    private const double Tick = 0.03;

    /// <summary>Degrees between the fastest turns to the left and to the right, in a tick.</summary>
    private const int MostTurn = 40;

    /// <summary>It is in the air, or about to be.</summary>
    public bool OnUse { get; set; }

    /// <summary>It falls without a splash once the player has left.</summary>
    public IObservable<Unit> PlayAnimation(Vector2 from, Vector2 to, float seconds, int height)
    {
        Transform.LocalPosition = new(from, 0);
        SceneObject.SetActive(true);
        var ticks = (int)Math.Ceiling(seconds / Tick);
        var turn = Chance.Range(-0.5f, 0.5f) * MostTurn;
        SolvaneAudioPlayer.SE.Play("EventSe_Nabe_0002");
        return Observable.Interval(Tick).Take(ticks).TakeUntilDestroyed(this)
            .Do(tick =>
            {
                var share = (float)tick / ticks;
                Transform.LocalPosition = new(Vector2.Lerp(from, to, share) + new Vector2(0, MathF.Sin(share * MathF.PI) * height), 0);
                Transform.LocalEulerAngles += new Vector3(0, 0, turn);
            })
            .LastOrDefaultAsync()
            .Where(_ => SceneObject.ActiveInHierarchy)
            .Do(static _ => SolvaneAudioPlayer.SE.Play("EventSe_Nabe_0003"))
            .ToUnit();
    }
}
