/*
 * Turns actions, emotions and stamps into an animator state and, where one belongs to it, an
 * effect under emotionRoot. These requests meet in PlayActionWithEffect, which builds one signal
 * for the end of the action, shares it between the caller and the effect, and then lets the base
 * class play the state. The effect waits for both its asset and a request from the skeleton's
 * events. It goes when the action ends, when another state is started here, or with
 * AnimatorResetDisposable.
 */
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Effect;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>What a player's avatar does: waits, fights, and shows emotions with effects of their own.</summary>
public sealed class AvatarAction(
    Animator animator,
    SkeletonEvents skeletonEvents,
    SpinePositions positions,
    Transform emotionRoot) : PlayerAction(animator), IAnimatorAction<AvatarActionState>
{
    private const string IsThumbnailFlagName = "thumbnail";

    /// <summary>The size for which emotion effects are made.</summary>
    private const float EffectScale = 0.75f;

    private static readonly Logger logger = new("AvatarAction");

    /// <summary>
    /// Both maps lead from a state's name back to its action, one by first states and one by the
    /// second states that some actions have. ToDictionary throws on a repeated name, so names must
    /// be unique within each map.
    /// </summary>
    private static readonly Dictionary<string, AvatarActionState> states = SpineActionState.AvatarActionStates.ToDictionary(static state => state.StateName());
    private static readonly Dictionary<string, AvatarActionState> optionStates = SpineActionState.AvatarActionStates
        .Where(static state => state.OptionStateName() is not null).ToDictionary(static state => state.OptionStateName()!);

    /// <summary>
    /// Holds the effect of the current action. Assigning to it disposes the one before, so at most
    /// one is kept here.
    /// </summary>
    private readonly SerialDisposable emotion = new();

    /// <summary>The avatar is drawn into an icon.</summary>
    public bool IsThumbnail
    {
        get;
        set
        {
            field = value;
            SetFlag(IsThumbnailFlagName, value);
        }
    }

    /// <summary>The action behind the name of a state; <see cref="AvatarActionState.Other"/> if there is none.</summary>
    public static AvatarActionState GetActionState(string stateName) =>
        states.TryGetValue(stateName, out var state) || optionStates.TryGetValue(stateName, out state) ? state : AvatarActionState.Other;

    public static AvatarMotionType GetMotionTypeByJobId(int jobId)
    {
        logger.VerboseFormat("GetController jobid:{0}", jobId);
        // A job that the master data lacks moves as with a sword instead of failing.
        return JobMasterCache.ByJobId.TryGetValue(jobId, out var job) ? job.MotionType : AvatarMotionType.Sword;
    }

    public void Special() => Play(AvatarActionState.Special, true);

    public void PlayAction(AvatarActionState state, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null)
    {
        // Other only stands for names without a known action, so there is no state to play for it.
        if (state == AvatarActionState.Other)
        {
            throw new ArgumentException("Otherを指定して実行はできません", nameof(state));
        }

        var visualEffectId = state.EmotionId() is { } emotionId ? EmotionMasterCache.ByEmotionId[emotionId].VisualEffectId : null;
        PlayActionWithEffect(state.StateName(), visualEffectId, updateAction, actionEndObserver, loopCountObserver);
    }

    public override void PlayAction(string stateName, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null) =>
        PlayActionWithEffect(stateName, null, updateAction, actionEndObserver, loopCountObserver);

    public void PlayEmotion(int emotionId, Layer? layer = null, int? sortingOrderOffset = null) =>
        PlayEmotion(emotionId, null, null, layer, sortingOrderOffset);

    public IObservable<Unit> PlayEmotionAndObserveActionEnd(int emotionId)
    {
        // An AsyncSubject keeps its last value for late subscribers. The caller subscribes only
        // after this method returns, and the end may come before that, as when the state is
        // already playing.
        var end = new AsyncSubject<Unit>();
        PlayEmotion(emotionId, end);
        return end;
    }

    public IObservable<int> PlayEmotionAndObserveLoopCount(int emotionId)
    {
        // Replays the rounds counted before the caller had a chance to subscribe.
        var rounds = new ReplaySubject<int>();
        PlayEmotion(emotionId, null, rounds);
        return rounds;
    }

    /// <summary>Shows what a stamp of the chat says, without the emotion's effect.</summary>
    public void PlayStamp(int stampId, bool withAction, bool withSE)
    {
        var stamp = StampMasterCache.ByStampId[stampId];
        if (withAction && stamp.Emotionid is { } emotionId)
        {
            // No effect id is passed, so only the emotion's movement is shown.
            PlayActionWithEffect(EmotionMasterCache.ByEmotionId[emotionId].ActionName, null, true);
        }

        if (withSE && !string.IsNullOrEmpty(stamp.SeName))
        {
            SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition(stamp.SeName);
        }
    }

    /// <summary>
    /// Plays a state with an effect. An action whose state leads on to a second one, such as a loop, ends when that is left.
    /// </summary>
    public void PlayActionWithEffect(
        string stateName,
        int? visualEffectId,
        bool updateAction,
        IObserver<Unit>? actionEndObserver = null,
        IObserver<int>? loopCountObserver = null,
        Layer? layer = null,
        int? sortingOrderOffset = null)
    {
        // The state is already playing: it isn't restarted, its effect stays, and the caller is
        // told of the end at once rather than left waiting.
        if (stateName == CurrentStateName)
        {
            actionEndObserver?.OnNext(Unit.Default);
            actionEndObserver?.OnCompleted();
            return;
        }

        // The effect of the action before goes now, even if the new action has none.
        emotion.Disposable = null;
        var end = new AsyncSubject<Unit>();
        // With a second state, end gives one value and the wait for that state another.
        // TakeLast(1) holds back the first, so listeners hear a single end, after the second
        // state.
        IObservable<Unit> wholeEnd = GetActionState(stateName).OptionStateName() is { } option ? end.Concat(WaitForEndOf(option)).TakeLast(1) : end;
        if (actionEndObserver is not null)
        {
            // Ends by itself, also when another controller ends the action.
            wholeEnd.Subscribe(actionEndObserver);
        }

        if (visualEffectId is { } id)
        {
            // Subscribed before the state is played, so that a request raised early in the clip
            // isn't missed.
            emotion.Disposable = ShowEffect(id, wholeEnd, layer, sortingOrderOffset);
        }

        // The base class gets end itself, not wholeEnd, as it reports only on the first state. If
        // neither caller nor effect listens, it gets null.
        base.PlayAction(stateName, updateAction, actionEndObserver is null && visualEffectId is null ? null : end, loopCountObserver);
    }

    /// <summary>Lets the avatar move as the weapon it has in this job asks for.</summary>
    public IObservable<Unit> ReplaceAnimatorController(int jobId, AvatarInfoResponse info)
    {
        var motionType = GetMotionType(jobId, AvatarHelper.GetWeaponPartId(jobId, info, false));
        // The exchange is a side effect of the returned sequence, so it happens only on
        // subscription. If no controller is found, the present one stays and the sequence still
        // completes.
        return AvatarHelper.GetAnimatorOverrideController(motionType).Do(controller =>
        {
            if (controller is null)
            {
                logger.Warning($"There is no override controller for the motion type [{motionType}].");
            }
            else
            {
                ReplaceAnimatorController(controller);
            }
        }).ToUnit();
    }

    /// <summary>Back to waiting at once, for avatars that only stand there.</summary>
    public void ForceReset()
    {
        // An active animator is put into the waiting state directly, after its conditions are
        // cleared so that they can't lead it away again. An inactive one goes through Reset.
        if (IsAnimatorActive())
        {
            ClearConditions();
            ForcePlayAction(AvatarActionState.Wait.StateName());
        }
        else
        {
            Reset(false);
        }
    }

    protected override void Play(AvatarActionState state, bool updateAction) => PlayAction(state, updateAction);

    protected override bool IsDefaultState(Animator animator, StateInfo stateInfo) => GetActionState(stateInfo.Name).IsDefault();

    /// <summary>
    /// Second states are included, so the names cover both maps.
    /// </summary>
    protected override IEnumerable<string> GetInitialStateNames() => states.Keys.Concat(optionStates.Keys);

    protected override void Dispose(bool disposing)
    {
        // The effect is released before the base class takes down what it hangs on.
        emotion.Dispose();
        base.Dispose(disposing);
    }

    /// <summary>What the weapon says for the job, else the weapon alone, else the job.</summary>
    private static AvatarMotionType GetMotionType(int jobId, int weaponPartId)
    {
        AvatarPartMasterCache.PartsByPartCategoryAndPartId.TryGetValue((AvatarPartCategory.Weapon, weaponPartId), out var weapon);
        // A weapon that is unknown leaves weapon null, and both weapon steps fall through to the
        // job. A known weapon with no entry for this job gives its own motion type.
        return weapon?.ConfigurableJobIds?.FirstOrDefault(job => job.JobId == jobId)?.MotionType ?? weapon?.MotionType ?? GetMotionTypeByJobId(jobId);
    }

    private void PlayEmotion(int emotionId, IObserver<Unit>? end, IObserver<int>? rounds = null, Layer? layer = null, int? sortingOrderOffset = null)
    {
        if (!EmotionMasterCache.ByEmotionId.TryGetValue(emotionId, out var row))
        {
            throw new ArgumentOutOfRangeException(nameof(emotionId), emotionId, null);
        }

        PlayActionWithEffect(row.ActionName, row.VisualEffectId, true, end, rounds, layer, sortingOrderOffset);
    }

    /// <summary>The second state comes a frame after the first has ended.</summary>
    private IObservable<Unit> WaitForEndOf(string stateName) => Observable.NextFrame()
        .SelectMany(_ => CurrentStateInfo)
        .FirstAsync(state => state is not null && state.Name != stateName)
        .ToUnit();

    /// <summary>Shows an effect from the moment that the avatar's clip asks for it until the action ends.</summary>
    private IDisposable ShowEffect(int visualEffectId, IObservable<Unit> end, Layer? layer, int? sortingOrderOffset)
    {
        if (!VisualEffectAssetMasterCache.ByEffectId.TryGetValue(visualEffectId, out var row))
        {
            throw new ArgumentOutOfRangeException(nameof(visualEffectId), visualEffectId, null);
        }

        var shown = new SerialDisposable();
        // Only the first request counts, so a looping clip doesn't bring the effect again. Zip
        // waits for the later of request and asset. Materialize turns completion and failure of
        // end into values, so that an end without a value also stops the wait.
        var request = skeletonEvents.OnEmotionEffectRequested.Take(1)
            .Zip(row.Asset.LoadAssetAsync<SceneObject>(), static (_, template) => template)
            .TakeUntil(end.Materialize())
            .Subscribe(template => shown.Disposable = template is null ? null : ShowEffect(template, layer, sortingOrderOffset));
        // Disposing the result cancels the wait and removes an effect already shown; the end of
        // the action alone removes the effect through shown.
        return StableCompositeDisposable.Create(request, end.Subscribe(_ => shown.Dispose()), shown).AddTo(AnimatorResetDisposable);
    }

    private EffectController ShowEffect(SceneObject template, Layer? layer, int? sortingOrderOffset)
    {
        var copy = template.Copy(emotionRoot);
        var settings = copy.GetComponent<ActorEffectSettings>();
        var place = settings is null ? positions.CenterBoneOffset : positions.GetBoneOffset(settings.GeneratePosition, settings.PositionTiming);
        // Measures the figure against the size that effects are made for: a local scale of 1.5
        // gives 1.5 / 0.75 = 2, and a mirrored figure keeps its minus sign.
        var scale = skeletonEvents.Transform.LocalScale / EffectScale;
        // Only the sign of the scale goes into the place, so a mirrored figure gets the offset on
        // its other side at the same distance.
        copy.Transform.LocalPosition = new(place.X * MathF.Sign(scale.X), place.Y, 0);

        // On a battlefield the sign stands before the face, as the next member's is behind it.
        copy.Transform.LocalScale = new(layer == Layer.Field ? scale.X : -scale.X, scale.Y, scale.Y);

        var effect = copy.GetOrAddComponent<EffectController>();
        effect.SortingOrderOffset = sortingOrderOffset ?? 0;
        if (layer is { } chosen)
        {
            effect.SetLayer((int)chosen);
        }

        // Started last, when place, scale, sorting offset and layer are set.
        effect.Play();
        return effect;
    }
}
