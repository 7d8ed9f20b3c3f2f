using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>One figure at the pot. It shows a player, and can let another one take the place.</summary>
public sealed class CookingMemberAvatarInfo : DisposableLogicBase
{
    /// <summary>Of a figure on the stage.</summary>
    public const float Size = 0.4f;

    private const double Tick = 0.03;
    private const int RunTicks = 30;
    private const float RunStep = 0.2f;
    private const float EntryDistance = 1.8f;

    private static readonly int[] lines =
    [
        BattleVoice.ActionAttackS, BattleVoice.ActionMagicS, BattleVoice.ActionAttackL, BattleVoice.ActionMagicL, BattleVoice.ActionHeal, BattleVoice.ActionBuff, BattleVoice.ActionDebuff,
    ];

    private readonly CookingModel _model;
    private readonly VoicePlayer voicePlayer = new();
    private readonly Subject<Unit> interruption = new();
    private SolvaneAudioResource? audioResource;
    private int actionWaitFrame;

    /// <param name="avatar">The figure, which belongs to the stage's scene.</param>
    /// <param name="user">None for a free place.</param>
    /// <param name="model">Counts who was active last.</param>
    /// <param name="isEnabled">Whether the figure is seen.</param>
    public CookingMemberAvatarInfo(AvatarFigure avatar, CookingUser? user, CookingModel model, bool isEnabled)
    {
        (Avatar, User, _model) = (avatar, new(user), model);
        Observable.Interval(Tick).Where(_ => actionWaitFrame > 0).Subscribe(_ => actionWaitFrame--).AddTo(LifetimeDisposables);
        audioResource = user is null ? null : RequestVoice(user);
        SetEnable(isEnabled);
    }

    public AvatarFigure Avatar { get; }

    public ReactiveProperty<CookingUser?> User { get; }

    /// <summary>Another player is taking the place.</summary>
    public bool OnChanging { get; private set; }

    /// <summary>0 for nobody.</summary>
    public uint ChangingAfterUid { get; private set; }

    public bool IsEnable { get; private set; }

    /// <summary>The larger, the more recently it was active.</summary>
    public long LastActionId { get; private set; }

    public uint Uid => User.Value?.Uid ?? 0;

    public string Name => User.Value!.Name;

    public RoleType Role => User.Value!.Role;

    public bool IsFreeAction => actionWaitFrame <= 0 && !OnChanging;

    public void SetEnable(bool isEnable)
    {
        IsEnable = isEnable;
        if (Avatar.IsAlive)
        {
            Avatar.enabled = isEnable;
            Avatar.SceneObject.SetActive(isEnable);
        }
    }

    /// <summary>Unless forced, one who is busy stays with what they do.</summary>
    /// <param name="action">What to do.</param>
    /// <param name="isForced">Whether it interrupts.</param>
    /// <param name="waitFrame">For how many ticks nothing else can interrupt it without force.</param>
    public void PlayAction(AvatarActionState action, bool isForced, int waitFrame)
    {
        if ((isForced || IsFreeAction) && Avatar.IsAlive)
        {
            actionWaitFrame = waitFrame;
            Avatar.AvatarAction.PlayAction(action.StateName(), updateAction: true);
        }
    }

    public void PlayVoice()
    {
        if (User.Value is { } user && !voicePlayer.IsPlaying())
        {
            voicePlayer.Play($"btv_{user.AvaterInfo.VoiceId:000000}_{lines.SampleOne():000}", 0, Category.Voice);
        }
    }

    public void UpdateActionId() => LastActionId = _model.CreateNewMemberActionId();

    /// <summary>Another player stands there at once, whoever may still be running off or in.</summary>
    public IObservable<Unit> ChangeUser(CookingUser? user)
    {
        interruption.OnNext(Unit.Default);
        PlayAction(AvatarActionState.Wait, isForced: true, 0);
        return Change(user, () => UpdateAvatar(user, null));
    }

    /// <summary>Whoever stands there waves and runs off, and another player comes running.</summary>
    public IObservable<Unit> ChangeUserAndAnimation(CookingUser? user) => Change(user, () =>
    {
        var (flip, place) = (Avatar.Flip, Avatar.Transform.Position);
        var way = flip ? 1 : -1;
        return Leave(flip, place, way)
            .SelectMany(_ => UpdateAvatar(user, flip))
            .SelectMany(_ =>
            {
                PlayAction(AvatarActionState.Run, isForced: true, 0);
                return Move(tick => place with { X = place.X + ((RunTicks - tick) * RunStep * way) });
            })
            .Do(_ =>
            {
                PlayAction(AvatarActionState.Wait, isForced: true, 0);
                Avatar.Transform.Position = place;
            });
    });

    public IObservable<Unit> UpdateAvatar(CookingUser? user, bool? flip)
    {
        if (user is null)
        {
            User.Value = null;
            SetEnable(false);
            return Observable.ReturnUnit();
        }

        audioResource?.Dispose();
        audioResource = RequestVoice(user);
        Avatar.SetFlip(flip ?? Avatar.Flip);
        SetEnable(true);
        User.Value = user;
        var voice = audioResource?.WaitForDone() ?? Observable.ReturnUnit();
        return Observable.WhenAll(Avatar.UpdateAllSlots(user.AvaterInfo, user.Job.JobId, isHighResolution: false).LastOrDefaultAsync(), voice);
    }

    /// <summary>The figure may stand on another stage already, so nothing that goes on touches it again.</summary>
    protected override void Dispose(bool disposing)
    {
        interruption.OnNext(Unit.Default);
        audioResource?.Dispose();
        audioResource = null;
        base.Dispose(disposing);
    }

    private static SolvaneAudioResource? RequestVoice(CookingUser user) => SolvaneAudioResource.Request($"BattleVoice_{user.AvaterInfo.VoiceId:000000}");

    private IObservable<Unit> Change(CookingUser? user, Func<IObservable<Unit>> change)
    {
        if (OnChanging)
        {
            return Observable.ReturnUnit();
        }

        UpdateActionId();
        (OnChanging, ChangingAfterUid) = (true, user?.Uid ?? 0);
        return change().TakeUntil(interruption).Do(_ => OnChanging = false).Ensure(() => OnChanging = false);
    }

    private IObservable<Unit> Leave(bool flip, Vector3 place, int way)
    {
        if (!IsEnable)
        {
            Avatar.Transform.Position = place with { X = place.X + (EntryDistance * way) };
            return Observable.ReturnUnit();
        }

        PlayAction(AvatarActionState.LobbyWave, isForced: true, 0);
        return Observable.Timer(1).SelectMany(_ =>
        {
            Avatar.SetFlip(!flip);
            PlayAction(AvatarActionState.Run, isForced: true, 0);
            return Move(tick => place with { X = place.X + (tick * RunStep * way) });
        });
    }

    private IObservable<Unit> Move(Func<long, Vector3> placeAt) => Observable.Interval(Tick).Take(RunTicks)
        .TakeWhile(_ => Avatar.IsAlive)
        .Do(tick => Avatar.Transform.Position = placeAt(tick))
        .LastOrDefaultAsync()
        .ToUnit();
}
