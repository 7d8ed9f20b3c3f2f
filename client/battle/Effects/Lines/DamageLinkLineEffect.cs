/*
 * Draws a line between two members and keeps its ends on them while they move. SubscribeRequest
 * makes one instance for each link that asks to be shown, loads its effect, waits until the join
 * is completed and then calls Play. Play starts a subscription that moves the line on every frame.
 * When the link asks to stop, Observable.Using disposes the instance, which ends the following and
 * gives up the effect.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;

namespace Assets.Scripts.Areas.Battle.Presenters;

/// <summary>The line between two members who share their damage.</summary>
public sealed class DamageLinkLineEffect(IBattleFieldPresenter fieldPresenter, int fromMemberId, int toMemberId) : DisposableLogicBase
{
    private readonly SerialDisposable following = new();
    private EffectWrapper? effect;

    /// <summary>Shows a line for each link among the requests, from the join until the link ends.</summary>
    public static IDisposable SubscribeRequest(IBattleFieldPresenter fieldPresenter, IObservable<IStatusEffectUniqueEffectRequest> source) => source
        .OfType<DamageLinkChild>()
        .SelectMany(link => link.OnRequestedPlay()
            .SelectMany(_ => Observable.Using(
                () => new DamageLinkLineEffect(fieldPresenter, link.ParentMemberId, link.TargetMemberId),
                line => line.LoadAsync()
                    .SelectMany(_ => fieldPresenter.Model.IsJoinCompleted)
                    .Where(static isJoined => isJoined)
                    .Do(_ => line.Play())))
            .TakeUntil(link.OnRequestedStop()))
        .Subscribe();

    public IObservable<Unit> LoadAsync() =>
        fieldPresenter.Model.Visual.GetEffect(BattleEffectAssets.Common("VfxDamageLinkLine")).Do(loaded => effect = loaded).ToUnit();

    public void Play()
    {
        // Without a loaded effect, or with a member that can't be found or has no actor, no line
        // appears.
        if (effect is null || fieldPresenter.Find(fromMemberId) is not { Actor: not null } from || fieldPresenter.Find(toMemberId) is not { Actor: not null } to)
        {
            return;
        }

        var (fromOffset, toOffset) = (FaceToCenter(from), FaceToCenter(to));
        // StartWith places the line at once, so that Show doesn't reveal it where it was before.
        // The following ends by itself when either actor is gone, and a second Play replaces the
        // first one's subscription.
        following.Disposable = Observable.EveryUpdate()
            .StartWith(0)
            .TakeWhile(_ => from.Actor.Alive() is not null && to.Actor.Alive() is not null)
            .Subscribe(_ => UpdateEffectTransform(EndOn(from, fromOffset), EndOn(to, toOffset)));
        effect.Show();
    }

    public void Stop()
    {
        following.Disposable = null;
        effect?.Value.Alive()?.Stop(clear: false);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            // The following has to end before the effect is cleared, because UpdateEffectTransform
            // uses it without a null check.
            Stop();
            following.Dispose();
            effect?.Dispose();
            effect = null;
        }

        base.Dispose(disposing);
    }

    private static Vector2 FaceToCenter(IBattleMemberPresenter member)
    {
        var figure = member.Actor!;
        var offset = figure.Positions.InitialCenterBoneOffset - figure.Positions.InitialFaceBoneOffset;
        return figure.IsFacingRight() ? offset : offset with { X = -offset.X };
    }

    /// <summary>
    /// Averages the current centre with the place where the centre would be judging by the face.
    /// With the face at height 2 and the centre at 1, the offset is -1 and the end lies at (2 + 1 -
    /// 1) / 2 = 1, the centre itself. If only the face rises to 3, the end rises by half of that,
    /// to 1.5.
    /// </summary>
    private static Vector2 EndOn(IBattleMemberPresenter member, Vector2 offset) =>
        ((member.GetWorldPosition(GeneratePosition.Face, PositionTiming.Current) + member.GetWorldPosition(GeneratePosition.Center, PositionTiming.Current))
            .AsVector2() + offset) / 2;

    private void UpdateEffectTransform(Vector2 from, Vector2 to)
    {
        var (line, way) = (effect!.Value.Transform, to - from);
        // The line is placed by its middle, then turned and stretched: a way of (0, 4) gives 90
        // degrees and a length scale of 1.8.
        line.Position = new((from + to) / 2, 0);
        line.LocalEulerAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        line.LocalScale = new(way.Length() * 0.45f, 1, 1);
    }
}
