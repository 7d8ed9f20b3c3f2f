/*
 * Runs a summon on a borrowed stage, driven by triggers from the stage's animation clip. LoadAsync
 * borrows the character, the magic square and the stage, and SetStage joins character and stage;
 * WaitForPlay readies the animator, and Play subscribes to the triggers and starts the clip. Take
 * then carries out each step, while BeginCameraMoveToUser moves the stage's camera. Undo actions
 * and subscriptions sit in playTime, which is cleared when the stage's effect ends and disposed
 * with this object. RestoreVisual and GiveBack can therefore run more than once, and null what
 * they have released.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Cache;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Spectacle;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Animation;
using Step = Solvane.Quorin.Areas.Battle.Components.SpectacleSkillEffectAnimationTriggerType;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>
/// A summon: the picture changes to a stage of its own, where the member calls and the character answers. The stage's clip
/// says when each step comes. Whatever it has changed is put back at its end.
/// </summary>
public sealed class SpectacleSkillEffect(TimeSpan startTime, IBattleFieldPresenter field, IBattleMemberPresenter executor, int effectId, int characterId)
    : FieldVisualEffect(startTime, field, executor, effectId)
{
    private const string CameraBone = "@Camera";
    private const string ExecuteTrigger = "Execute";
    private const int OverBlackOut = 8500;

    /// <summary>
    /// Clear disposes the contents but leaves the collection usable. It belongs to
    /// LifetimeDisposables too, so a summon broken off early also runs the undo actions.
    /// </summary>
    private readonly CompositeDisposable playTime = [];
    /// <summary>
    /// Keeps its value, so whoever subscribes after the ShowSkillName step is still told.
    /// </summary>
    private readonly AsyncSubject<Unit> showsName = new();
    private PooledObject<SpectacleCharacter>? character;
    private EffectWrapper? magicSquare;
    private SpectacleSkillEffectController stage = null!;
    private CompositeDisposable? quiet;

    public IObservable<Unit> TextEffectTrigger => showsName;

    /// <summary>None once it has left the field.</summary>
    private IBattleMemberPresenter? Summoner => Executor!.Actor.Alive() is null ? null : Executor;

    public override IObservable<Unit> LoadAsync()
    {
        LifetimeDisposables.Add(playTime);
        // Registered before anything is lent, so that a load that fails halfway returns what has
        // arrived.
        playTime.Add(Disposable.Create(GiveBack));
        // SetStage needs both the character and the stage, so it waits until all three loans are
        // there.
        return Observable.WhenAll(
            Field.Model.Visual.GerSpectacleCharacter(characterId).Do(lent => character = lent).ToUnit(),
            Executor!.CreateVisualEffect(BattleEffectAssets.Common("VfxSummonMagicsquare"), flip: false).Do(lent => magicSquare = lent).ToUnit(),
            base.LoadAsync()).Do(_ => SetStage(Effect!.Value));
    }

    public override void WaitForPlay()
    {
        // Clears a trigger left set on the borrowed animator, which could otherwise start the clip
        // before Play.
        Effect!.Value.SetParameters(new TriggerResetAnimatorParameter(ExecuteTrigger));
        Summoner?.IsShadowVisible = false;
        magicSquare?.Show();
    }

    protected override void Play()
    {
        // Subscribed before the clip starts, because the camera trigger is a plain Subject and
        // doesn't repeat a move already sent.
        stage.AnimationTrigger.OnBeginCameraMoveToUser.Subscribe(BeginCameraMoveToUser).AddTo(playTime);
        stage.AnimationTrigger.TriggeredAsObservable.Subscribe(Take).AddTo(playTime);
        if (magicSquare is { Value.State.Value: not EffectState.Play })
        {
            magicSquare.Show();
        }

        Effect!.Value.SetParameters(new TriggerAnimatorParameter(ExecuteTrigger));
        base.Play();
    }

    /// <summary>The stage brings its layers along.</summary>
    protected override void SetLayer(EffectController effect)
    {
    }

    private void SetStage(EffectController cutIn)
    {
        // Thrown inside Do, this reaches the subscriber of LoadAsync as an error.
        stage = cutIn.GetComponent<SpectacleSkillEffectController>()
            ?? throw new InvalidOperationException($"Effect {EffectId} is no stage for a summon.");
        cutIn.SortingOrderOffset = 0;
        // Held by LifetimeDisposables rather than by playTime, which this very handler clears.
        cutIn.EndAsync().Subscribe(_ =>
        {
            playTime.Clear();
            Field.ResetRiseBackground();
        }).AddTo(LifetimeDisposables);

        var figure = character!.Value.SkeletonObject!;
        figure.Transform.SetParent(stage.SpectacleRoot.Transform, keepWorldPlace: false);
        (figure.Transform.LocalPosition, figure.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        stage.BoneFollower.enabled = false;
        stage.BoneFollower.BoneName = CameraBone;
        stage.BoneFollower.SkeletonRenderer = figure.SkeletonAnimation?.Skeleton?.FindBone(CameraBone) is null ? null : figure.SkeletonAnimation.Renderer;
        CopyFieldCamera();
        // Added only now because RestoreVisual uses the stage, which is null until SetStage has
        // found it.
        playTime.Add(Disposable.Create(RestoreVisual));
    }

    private void Take(Step step)
    {
        switch (step)
        {
            case Step.BeginBlackOut:
                PlaceSummoner(Layer.Field, OverBlackOut);
                // A repeated step must not replace the first handle, which is needed to bring the
                // sound back.
                quiet ??= OnSoundAffectEnable();
                break;
            case Step.SwitchToUniqueCamera:
                PlaceSummoner(Layer.SpecialSkill, 0);
                SwitchCamera(isField: false);
                break;
            case Step.BeginAvatarMotion:
                Summoner?.Action?.PlayAction(AvatarActionState.Support.StateName(), updateAction: true);
                Summoner?.Member.PlayVoice(BattleVoice.Summon, ignoreAffect: true);
                break;
            case Step.SetBurstTrigger:
                magicSquare?.Value.SetParameters(new TriggerAnimatorParameter("Burst"));
                break;
            case Step.HideAvatar:
                HideAvater();
                break;
            case Step.BeginSpectacleMotion:
                BeginSpectacleMotion();
                break;
            case Step.ShowSkillName:
                showsName.OnNext(Unit.Default);
                showsName.OnCompleted();
                break;
            case Step.SwitchToFieldCamera:
                SwitchCamera(isField: true);
                RestoreVisual();
                GiveBack();
                // The rise goes on after the visuals are restored; the end of the stage's effect
                // disposes it and resets the background.
                Field.RiseBackground(stage.BackgroundRiseDistance, stage.BackgroundRiseDuration, stage.BackgroundRiseEasing.ToEasing()).Subscribe().AddTo(playTime);
                break;
        }
    }

    private static CompositeDisposable OnSoundAffectEnable()
    {
        SolvaneAudioPlayer.SetSoundEffect(EffectType.Summon, 0.2f);
        return
        [
            Ducking.Begin(Category.Bgm, 0.2f, returnSeconds: 1),
            Ducking.Begin(Category.BattleSE, 0.25f, returnSeconds: 1),
            Ducking.Begin(Category.BattleVoice, 0, returnSeconds: 0.5f),
            Disposable.Create(static () => SolvaneAudioPlayer.SetSoundEffect(EffectType.Default, 1)),
        ];
    }

    /// <summary>
    /// Moves the summoner and the square to the same layer, so that they stay together when the
    /// cameras change. Once the summoner has left, the square still changes layer but gets no new
    /// order.
    /// </summary>
    private void PlaceSummoner(Layer layer, int sortingOrder)
    {
        Summoner?.SetLayer(layer, sortingOrder);
        if (magicSquare is not null)
        {
            magicSquare.Value.SetLayer((int)layer);
            Summoner?.SetSortingOrderOffset(magicSquare.Value, Priority.OnActor);
        }
    }

    private void SwitchCamera(bool isField)
    {
        Field.ShowScreenUI(isField);
        stage.UniqueCamera.SceneObject.SetActive(!isField);
        Field.Model.Visual.IsFieldCameraActive.Value = isField;
    }

    private void CopyFieldCamera()
    {
        var camera = Field.GetFieldCamera();
        (stage.UniqueCamera.OrthographicSize, stage.UniqueCamera.Transform.Position) = (camera.OrthographicSize, camera.Transform.Position);
    }

    private void BeginCameraMoveToUser(float duration)
    {
        // Copied again because the field camera may have moved since SetStage.
        CopyFieldCamera();
        var from = stage.UniqueCamera.Transform.Position;
        var to = Summoner?.GetWorldPosition(GeneratePosition.Center, PositionTiming.Current) ?? from;
        // Z is kept: from (0, 1, -10) to a summoner at (3, 2, 0) the camera ends at (3, 2, -10).
        // If the summoner has left, the tween goes to where it started, and its completion still
        // starts the camera effect.
        TweenWorldPosition.Add(stage.UniqueCamera.SceneObject, duration, to with { Z = from.Z })
            .SetEasing(stage.CameraMoveToUserEasing.ToEasing())
            .OnCompleteAsObservable()
            .Subscribe(_ => BeginCameraEffect())
            .AddTo(playTime);
    }

    private void BeginCameraEffect()
    {
        stage.UniqueCameraShakeRoot.GetOrAddComponent<ClipPlayer>().PlayOnly(stage.CameraEffect);
        if (stage.CameraEffect is null)
        {
            Log.Info("CameraEffect is None");
        }
    }

    private void BeginSpectacleMotion()
    {
        stage.BoneFollower.enabled = stage.BoneFollower.SkeletonRenderer is not null;
        character?.Value.SummonAsync(Executor!.Member.IsFriendlyMember).Subscribe().AddTo(playTime);
        CharacterVoicePlayer.Play(characterId, CharacterVoice.Summon, ducking: false, effect: true);
        if (stage.DownBackgoundEffectRoot?.GetComponentInChildren<EffectController>(includeInactive: true) is { } backdrop)
        {
            backdrop.SetLayer((int)Layer.Default);
            backdrop.Transform.Position = CommonCamera.Instance.MainUICamera.Transform.Position with { Z = 0 };
        }
    }

    /// <summary>
    /// Runs at the HideAvatar step and again from RestoreVisual; the null left in magicSquare keeps
    /// the square from being disposed twice.
    /// </summary>
    private void HideAvater()
    {
        Summoner?.SetLayer(Layer.Field, null);
        Summoner?.IsShadowVisible = true;
        magicSquare?.Dispose();
        magicSquare = null;
    }

    private void RestoreVisual()
    {
        HideAvater();
        Field.Model.Visual.IsFieldCameraActive.Value = true;
        // The stage may already be gone when playTime is disposed.
        stage.Alive()?.UniqueCamera.SceneObject.SetActive(false);
        quiet?.Dispose();
        quiet = null;
    }

    /// <summary>Forgets what it gives back, which the next summon may borrow at once.</summary>
    private void GiveBack()
    {
        character?.ReturnToPool();
        magicSquare?.Dispose();
        (character, magicSquare) = (null, null);
    }
}
