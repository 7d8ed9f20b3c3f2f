/*
 * Sends homing sparks between two battle members. LoadAsync borrows the sparks and then the
 * launcher that fires them and keeps both in fields, so it must have finished before the start
 * timer calls Play. Play puts the launcher at one member and its target at the other, then hands
 * it the sparks and the flight time. Everything borrowed is released through LifetimeDisposables.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Effect;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A stream of sparks from one member to another.</summary>
/// <param name="isReverse">From the end member to the start member.</param>
public sealed class InterMemberVisualEffect(
    TimeSpan startTime,
    IBattleFieldPresenter field,
    IBattleMemberPresenter startMember,
    IBattleMemberPresenter endMember,
    int effectId,
    string? homingCount,
    string? durationMilliseconds,
    bool isReverse) : PresentationEffectBase(startTime)
{
    public const int DefaultHomingCount = 5;
    public const float DefaultDuration = 0.5f;

    private static readonly Logger logger = new(nameof(InterMemberVisualEffect));

    /// <summary>
    /// Text that is missing or no integer logs a warning and gives 5. A negative number is kept
    /// here and becomes zero sparks in LoadAsync, because Enumerable.Repeat throws on a negative
    /// count.
    /// </summary>
    private readonly int count = Read("HomingCount", homingCount) ?? DefaultHomingCount;
    /// <summary>
    /// Null divided by 1000f stays null, so the default still applies: "1500" gives 1.5 seconds,
    /// unreadable text gives 0.5.
    /// </summary>
    private readonly float duration = Read("DurationMilliseconds", durationMilliseconds) / 1000f ?? DefaultDuration;
    private EffectWrapper container = null!;
    private EffectWrapper[] homings = [];

    /// <summary>The sparks are lent first, so that they go back before the launcher that holds them.</summary>
    public override IObservable<Unit> LoadAsync() => Observable.WhenAll(Enumerable.Repeat(BattleEffectAssets.ById(effectId), Math.Max(0, count)).Select(LendAsync))
        .Do(lent => homings = lent)
        .SelectMany(_ => LendAsync(BattleEffectAssets.Common("VfxDrainSystem")))
        .Do(lent => container = lent)
        .ToUnit();

    protected override void Play()
    {
        if (startMember.Actor.Alive() is null || endMember.Actor.Alive() is null)
        {
            logger.Log("Play: (this._startMember.Actor == null) || (this._endMember.Actor == null)");
            return;
        }

        foreach (var part in homings.Prepend(container))
        {
            part.Value.SortingOrderOffset = BattleOrderInLayers.FrontFieldEffects;
            part.Value.FollowCamera(field).AddTo(LifetimeDisposables);
        }

        // Looked up before the container is shown, so inactive objects have to be searched too.
        var launcher = container.Value.GetComponentInChildren<HomingDrainCreater>(includeInactive: true)!;
        launcher.Transform.Position = CenterOf(isReverse ? endMember : startMember);
        launcher.target.Transform.Position = CenterOf(isReverse ? startMember : endMember);
        container.Show();
        launcher.Shot(Array.ConvertAll(homings, static homing => homing.Value.SceneObject.GetOrAddComponent<HomingDrain>()), duration);
    }

    private static Vector3 CenterOf(IBattleMemberPresenter member) => member.GetWorldPosition(GeneratePosition.Center, PositionTiming.Initial);

    private static int? Read(string name, string? text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var number))
        {
            return number;
        }

        logger.Warning($"{name} is not valid integer. {name}={text}");
        return null;
    }

    /// <summary>
    /// Registers each effect as it arrives, so that those already lent are released even if a later
    /// one fails to load.
    /// </summary>
    private IObservable<EffectWrapper> LendAsync(QuorinDynamicAsset<SceneObject> asset) =>
        field.Model.Visual.GetEffect(asset, setLayerToField: false).Do(lent => lent.AddTo(LifetimeDisposables));
}
