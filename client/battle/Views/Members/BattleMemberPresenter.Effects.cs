/*
 * Gets effects from the field's visual side, puts them on the member's figure and gives them back.
 * CreateVisualEffect fetches an effect and InitializeEffect sets its parent, scale, place and
 * sorting order. ObserveVisualEffects and ObserveDeathSentence connect the member's state to this:
 * status effects, the wait for a skill, a broken stun barrier and a death sentence. Effects that
 * last are kept in lastingEffects under their id, where they can be ended, sent a trigger, or
 * found by ObserveHighlights.
 */
using Assets.Scripts.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Data.Effect;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineUtilities;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// Effects that are borrowed from the field and put on the member.
public abstract partial class BattleMemberPresenter
{
    /// <summary>Stands for the effect of waiting among those of the status effects.</summary>
    public const int WaitEffectId = int.MaxValue;

    private const float BreakSoundSeconds = 1;
    private const float SentenceEndSeconds = 1.5f;

    /// <summary>
    /// Its x is multiplied by Facing: the counter moves 0.65 to the left for a Facing of 1, and
    /// 0.65 to the right for -1.
    /// </summary>
    private static readonly Vector2 sentenceOffset = new(-0.65f, 0.6f);

    /// <summary>
    /// Holds at most one effect for an id, either that of a visual effect or WaitEffectId. An entry
    /// is made when loading starts, so its Controller may still be null.
    /// </summary>
    private readonly Dictionary<int, LastingEffect> lastingEffects = [];

    /// <summary>The aura of a member that acts once more before it falls.</summary>
    public EffectWrapper? DyingEffect { get; set; }

    /// <summary>An unknown effect is logged and none comes.</summary>
    public IObservable<EffectWrapper> CreateVisualEffect(int effectId, bool flip)
    {
        if (VisualEffectAssetMasterCache.ByEffectId.TryGetValue(effectId, out var master))
        {
            return CreateVisualEffect(master.Asset.ToQuorinDynamicAsset<SceneObject>(), flip);
        }

        logger.Error($"VisualEffectAssetMasterにありません。effectId:{effectId}");
        return Observable.Empty<EffectWrapper>();
    }

    /// <summary>The caller shows the effect. It goes back when it ends or is disposed.</summary>
    public IObservable<EffectWrapper> CreateVisualEffect(QuorinDynamicAsset<SceneObject> asset, bool flip) =>
        Member.BattleField.Visual.GetEffect(asset).Do(effect =>
        {
            // Loading can finish after the figure has gone. The effect then still reaches the
            // caller, but is neither moved nor scaled.
            if (IsAlive && GetActor() != null)
            {
                InitializeEffect(effect, flip);
            }
        });

    public void InitializeEffect(EffectWrapper effect, bool flip) => InitializeEffect(effect, effect.Value.GetComponent<ActorEffectSettings>(), flip);

    public void InitializeEffect(EffectWrapper effect, ActorEffectSettings? settings, bool flip)
    {
        var (body, scale) = (effect.Value.Transform, GetEffectScale(settings));
        // An effect without settings passes this test too, as null differs from None, and is moved
        // beside the member. Only an explicit None leaves it under its old parent.
        if (settings?.GeneratePosition != GeneratePosition.None)
        {
            body.SetParent(Transform.Parent, false);
        }

        // Only x is mirrored: a scale of 1.5 becomes (-1.5, 1.5, 1.5) with flip. Without settings
        // nothing forbids the flip.
        body.LocalScale = new(flip && settings?.IgnoreFlip != true ? -scale : scale, scale, scale);
        if (settings is not null)
        {
            // Has to come after SetParent, because Place may set a local position, which counts
            // from the new parent.
            Place(effect.Value, settings, flip);
        }

        effect.Value.SortingOrderOffset = settings.GetEffectOrderInLayer(Actor.SortingOrder);
    }

    /// <summary>Keeps an effect on a bone until it ends or is put away.</summary>
    public void FollowBone(EffectController effectController, Bone bone, bool followRotation, Vector2 offset)
    {
        // Effects are lent more than once, so a follower from an earlier use may already be there;
        // all its values are set anew before it is switched on.
        var follower = effectController.GetOrAddComponent<BoneFollowerWithOffset>();
        (follower.SkeletonRenderer, follower.BoneName, follower.FollowBoneRotation, follower.Offset) = (Actor.SkeletonRenderer, bone.Data.Name, followRotation, offset);
        follower.enabled = true;
        // The follower is switched off at the first sign that the effect is over, whether it ended
        // or was disabled. Otherwise it would drag the effect to this member's bone at its next
        // use.
        effectController.EndEffectAsObservable().ToUnit().Merge(effectController.OnDisableAsObservable()).Take(1)
            .Subscribe(_ => follower.enabled = false).AddTo(LifetimeDisposables);
    }

    public void EndDeathAura()
    {
        DyingEffect?.Dispose();
        DyingEffect = null;
    }

    protected virtual QuorinDynamicAsset<SceneObject> GetWaitEffectControllerTemplate(CommandSkill commandSkill) =>
        BattleEffectAssets.Common(commandSkill.CommandSkillType == CommandSkillType.JobOugi ? "VfxBossSpecialWaitState" : "VfxSkillWaitState");

    /// <summary>The moment that an effect marks, or a time limit if that comes first. It is now if the effect marks none.</summary>
    protected static IObservable<Unit> WaitForMoment(EffectWrapper effect, float limitSeconds) =>
        effect.Value.GetComponentInChildren<GeneralSingleAnimationTrigger>(true) is { } trigger
            ? trigger.TriggeredAsObservable.Merge(Observable.Timer(limitSeconds).ToUnit()).Take(1)
            : Observable.ReturnUnit();

    private void Place(EffectController effect, ActorEffectSettings settings, bool flip)
    {
        var (position, places) = (settings.GeneratePosition, Actor.Positions);
        // If the effect should follow but the figure lacks the bone, the fixed places below are
        // used instead.
        if (settings.PositionTiming == PositionTiming.Follow && places.GetBone(position) is { } bone)
        {
            FollowBone(effect, bone, settings.UseRotation, position == GeneratePosition.Front ? places.FrontOffset : Vector2.Zero);
        }
        else if (position == GeneratePosition.Front)
        {
            // A world position, unlike the local one below. With the figure at (3, 0) and a front
            // offset of (2, 1), the effect stands at (1, 1), or at (5, 1) with flip.
            effect.Transform.Position = new(Actor.Transform.Position.ToVector2() + (places.FrontOffset * new Vector2(flip ? 1 : -1, 1)), 0);
        }
        else if (position != GeneratePosition.None)
        {
            effect.Transform.LocalPosition = new(CalculateBonePosition(places.GetBoneOffset(position, settings.PositionTiming)), 0);
        }
    }

    private void ObserveVisualEffects()
    {
        var (status, flip) = (Member.StatusEffect, !Member.IsFriendlyMember);
        // The keys are copied first, because EndLastingEffect takes entries out of the dictionary
        // during the walk.
        Disposable.Create(() => lastingEffects.Keys.ToList().ForEach(EndLastingEffect)).AddTo(LifetimeDisposables);
        status.OnStatusEffectVisualEffectAddRequested().Subscribe(id => StartLastingEffect(id, () => CreateVisualEffect(id, flip))).AddTo(LifetimeDisposables);
        status.OnStatusEffectVisualEffectRemoveRequested().Subscribe(EndLastingEffect).AddTo(LifetimeDisposables);
        status.OnStatusEffectVisualEffectPlayOneceRequested().Subscribe(request => PlayStatusEffectVisualEffect(request.Item1, request.Item2)).AddTo(LifetimeDisposables);
        DamageLinkLineEffect.SubscribeRequest(FieldPresenter, status.StatusEffectUniqueEffectRequest()).AddTo(LifetimeDisposables);
        Member.WaitingSkill.Subscribe(skill =>
        {
            if (skill is null)
            {
                EndLastingEffect(WaitEffectId);
            }
            else
            {
                StartLastingEffect(WaitEffectId, () => CreateVisualEffect(GetWaitEffectControllerTemplate(skill), flip));
            }
        }).AddTo(LifetimeDisposables);
        // The sound waits for the moment that the break effect marks, but no longer than
        // BreakSoundSeconds, so it still comes if the mark is never reached.
        Member.OnStunBarrierBreak.SelectMany(info => CreateVisualEffect(info.GetBreakEffectSource(), flip)
            .Do(static effect => effect.Show())
            .SelectMany(static effect => WaitForMoment(effect, BreakSoundSeconds))
            .Do(_ => SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition(info.GetBreakSeName()))).Subscribe().AddTo(LifetimeDisposables);
    }

    private void StartLastingEffect(int id, Func<IObservable<EffectWrapper>> create)
    {
        // An id that is already held keeps its effect: a second request neither restarts it nor
        // fetches another. EndLastingEffect has to free the id first.
        if (!lastingEffects.ContainsKey(id))
        {
            lastingEffects[id] = new(create());
        }
    }

    private void EndLastingEffect(int id)
    {
        if (lastingEffects.Remove(id, out var effect))
        {
            effect.Dispose();
        }
    }

    /// <summary>With a trigger the effect that lasts answers; without, one more plays once.</summary>
    private void PlayStatusEffectVisualEffect(int visualEffectId, string? triggerName)
    {
        if (string.IsNullOrEmpty(triggerName))
        {
            CreateVisualEffect(visualEffectId, !Member.IsFriendlyMember).Subscribe(static effect => effect.Show()).AddTo(LifetimeDisposables);
        }
        else
        {
            // Nothing happens if the effect is not held or is still loading; the trigger is not
            // kept for later.
            lastingEffects.GetValueOrDefault(visualEffectId)?.Controller?.SetParameters(new TriggerAnimatorParameter(triggerName));
        }
    }

    /// <summary>Each sentence gets a counter, which shows 0 and goes once the sentence is lifted or carried out.</summary>
    private void ObserveDeathSentence() => Member.IsDeathSentence.DistinctUntilChanged().Where(static isSentenced => isSentenced)
        .SelectMany(_ => Member.DeathSentenceWaitUntil.Where(static count => count.HasValue).Take(1))
        .SelectMany(_ => CreateVisualEffect(BattleEffectAssets.Common("VfxDeathState"), false))
        .SelectMany(ShowDeathSentenceAsync).Subscribe().AddTo(LifetimeDisposables);

    private IObservable<long> ShowDeathSentenceAsync(EffectWrapper effect)
    {
        var counter = effect.Value.GetComponent<DeathSentenceNumberSprites>();
        // Added to the place that InitializeEffect has already given the effect, so it must not be
        // set before that.
        effect.Value.Transform.LocalPosition += new Vector3(sentenceOffset * new Vector2(Facing, 1), 0);
        effect.Show();
        counter?.Begin();
        // Counts are shown until the sentence is lifted, a missing one as 0. LastOrDefaultAsync
        // turns the end of the counting into a single value, even if no count came, so the counter
        // ends once. The effect then stays for SentenceEndSeconds before it is given back.
        return Member.DeathSentenceWaitUntil.Do(count => counter?.ShowRemaining(count ?? 0))
            .TakeUntil(Member.IsDeathSentence.Where(static isSentenced => !isSentenced))
            .LastOrDefaultAsync()
            .Do(_ => counter?.End())
            .SelectMany(static _ => Observable.Timer(SentenceEndSeconds))
            .Ensure(effect.Dispose);
    }

    /// <summary>An effect that stays until it is disposed, even if that is before it has loaded.</summary>
    private sealed class LastingEffect : IDisposable
    {
        private readonly SingleAssignmentDisposable loan = new();

        public LastingEffect(IObservable<EffectWrapper> loading) => loading.Subscribe(effect =>
        {
            // If this object was disposed while the effect was loading, the assignment disposes
            // the effect at once, and the check below keeps it from being shown. Assigning first
            // is what makes a late arrival go back.
            loan.Disposable = effect;
            if (!loan.IsDisposed)
            {
                Controller = effect.Value;
                effect.Show();
            }
        });

        public EffectController? Controller { get; private set; }

        public void Dispose() => loan.Dispose();
    }
}
