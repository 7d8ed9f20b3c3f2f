/*
 * Keeps the state of one member with an avatar: targets, connection, auto play, the skill grown in
 * the wave and the lines it says. Frames come in through Update, which checks the tick, or
 * ForceUpdate, which does not; both lead to UpdateCore, where the caller chooses whether the base
 * parameters are applied as well. Targets live in two reactive properties, and for friendly
 * members a listener mirrors the enemy one into the target's own list. Skill events end in
 * RotateOwnQueue, which acts only if IsCurrentPlayer has been set.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A member with an avatar: the user, another person or a companion.</summary>
public class Player : BattleMember
{
    private readonly ReactiveProperty<CommandSkill?> grewSkillInWave = new((CommandSkill?)null);
    private readonly ReactiveProperty<bool> isConnected;
    private readonly ReactiveProperty<bool> isAuto;
    private readonly ReactiveProperty<bool> isFriendMemberResurrect;
    /// <summary>
    /// Stores nothing: a request made while nobody listens is lost.
    /// </summary>
    private readonly Subject<int> emotionRequests = new();
    private long lastAppliedTick = -1;
    private bool hasSaidJoinVoice;

    public Player(BattleField battleField, PlayerResponse response, bool isFriendlyMember, bool isHost)
        : base(battleField, response, isFriendlyMember)
    {
        isConnected = new(response.Parameter.IsConnected);
        isAuto = new(response.Parameter.IsAuto);
        isFriendMemberResurrect = new(response.IsFriendMemberResurrect);
        (Uid, JobId, RoleType, IsCpuPlayer, IsHost) = (response.Uid, response.JobId, response.RoleType, response.IsCpuPlayer, isHost);
        (AvatarInfo, FaceIcon, AutoOperationStrategyType) = (response.AvatarInfo, response.FaceIcon, response.AutoOperationStrategyType);

        var job = JobId is { } jobId ? JobMasterCache.ByJobId.GetValueOrDefault(jobId) : null;
        // The server's name wins, then the job's, then 傭兵 for RoleType.None or else the role's
        // label. A job id that the master lacks leaves job null, so it falls through to the last
        // two.
        JobName = string.IsNullOrEmpty(response.JobName) ? job?.JobName ?? (RoleType == RoleType.None ? "傭兵" : RoleType.ToLabelName()) : response.JobName;
        MotionType = job?.MotionType;

        AutoSerif = Own(new AutoSerifEngine(this, response.AutoSerifTable, HpRate, DeadStatus, WaitingSkill));
        SimpleDeckInfo = new SimpleDeckInfo(this, response.CommandSkills);
        ResistInfo = new ResistInfo(this, ResistInfoCategory.PlayerResist, response.ElementResist, response.StatusEffectResist, SimpleDeckInfoVisible);
        IsFieldUIVisible = Latest(FlagStreams.All(battleField.Visual.ShowFieldUI, IsFieldUIVisibleForSelf));
        // IsCurrentPlayer is read when a skill's flag changes and is not watched, so setting it
        // brings no new value by itself.
        IsViewCtResetEffect = Latest(FlagStreams.Any(CommandSkills.Select(static skill => skill.IsViewCtReset)).Select(isShown => isShown && IsCurrentPlayer), false);
        if (isFriendlyMember)
        {
            // Keeps this player in the TargetedEnemies of the member it aims at. Going from none
            // to A adds it to A; going from A to B takes it out of A and adds it to B. The
            // property's opening null serves as the first previous value.
            On(EnemyTarget.Pairwise(), change =>
            {
                change.Previous?.TargetedEnemies.Remove(this);
                change.Current?.TargetedEnemies.Add(this);
            });
        }
    }

    public uint Uid { get; }

    public int? JobId { get; }

    public string JobName { get; }

    public RoleType RoleType { get; }

    public AutoOperationStrategyType AutoOperationStrategyType { get; }

    public AvatarMotionType? MotionType { get; }

    public AvatarInfoResponse AvatarInfo { get; }

    public QuorinAssetSourceResponseNullable? FaceIcon { get; }

    public bool IsUniqueAvatar => AvatarInfo?.UniqueAvatarAsset is not null;

    public override int VoiceId => AvatarInfo?.VoiceId ?? 0;

    public bool IsCpuPlayer { get; }

    public bool IsHost { get; }

    /// <summary>The one whom the user plays.</summary>
    public bool IsCurrentPlayer { get; set; }

    public IReadOnlyReactiveProperty<bool> IsConnected => isConnected;

    public IReadOnlyReactiveProperty<bool> IsAuto => isAuto;

    public IReadOnlyReactiveProperty<bool> IsFriendMemberResurrect => isFriendMemberResurrect;

    public ReactiveProperty<BattleMember?> FriendTarget { get; } = new((BattleMember?)null);

    public ReactiveProperty<BattleMember?> EnemyTarget { get; } = new((BattleMember?)null);

    /// <summary>The enemy whose taunt holds the user's player.</summary>
    public int? FixTargetMemberId { get; private set; }

    public IReadOnlyReactiveProperty<CommandSkill?> GrewSkillInWave => grewSkillInWave;

    public IReadOnlyReactiveProperty<bool> IsViewCtResetEffect { get; }

    public override IReadOnlyReactiveProperty<bool> IsFieldUIVisible { get; }

    public override ResistInfo ResistInfo { get; }

    public override SimpleDeckInfo SimpleDeckInfo { get; }

    public AutoSerifEngine AutoSerif { get; }

    /// <summary>What the player says: automatic lines, chat and stamps.</summary>
    public BattleAvatarMessenger Messenger => field ??= Own(new BattleAvatarMessenger(
        Observable.Merge(AutoSerif.MessageObservable, BattleField.GetSerifObservable(this), BattleField.GetStampObservable(this)), IsFriendlyMember));

    public IObservable<int> OnEmotionRequested() => emotionRequests;

    public void Emote(int emotionId) => emotionRequests.OnNext(emotionId);

    public SkillTargetSideType GeTargetSideType(BattleMember target) => target.IsFriendlyMember ? SkillTargetSideType.Friends : SkillTargetSideType.Enemies;

    /// <summary>Applies a frame's record, unless a newer one has been applied.</summary>
    public void Update(PlayerBattleMemberParameterResponse response, long tick, bool updateBattleMemberParameters)
    {
        // An equal tick counts as late: after 12, another 12 goes to the branch below and 13 is
        // applied in full.
        if (tick > lastAppliedTick)
        {
            lastAppliedTick = tick;
            UpdateCore(response, updateBattleMemberParameters);
        }
        else if (response.IsDetachEnemyFixTargetInBattleFrame || response.IsFriendMemberResurrect)
        {
            // These two are said only once, so they count even when they come late.
            UpdateCore(response, updateBattleMemberParameters: false);
        }
    }

    public void ForceUpdate(PlayerBattleMemberParameterResponse response, bool updateBattleMemberParameters)
    {
        // Forgetting the last tick lets the next frame in, even one numbered lower than those
        // before.
        lastAppliedTick = -1;
        UpdateCore(response, updateBattleMemberParameters);
    }

    /// <summary>
    /// With updateBattleMemberParameters false, the base figures stay as they are and only the
    /// player's own are taken. A late frame passes this way without turning the base figures back.
    /// </summary>
    public void UpdateCore(PlayerBattleMemberParameterResponse response, bool updateBattleMemberParameters)
    {
        if (updateBattleMemberParameters)
        {
            Update(response.BattleMemberParameterResponse, isFirstUpdate: false);
        }

        UpdateTargets(response);
        UpdateIsConnected(response.IsConnected);
        UpdateIsAuto(response.IsAuto);
        UpdateIsFriendMemberResurrect(response.IsFriendMemberResurrect);
        UpdateGrownSkill(response.GrewSkillInWave);
    }

    public void UpdateIsConnected(bool value) => isConnected.Value = value;

    public void UpdateIsAuto(bool value) => isAuto.Value = value;

    public void UpdateIsFriendMemberResurrect(bool value) => isFriendMemberResurrect.Value = value;

    public void UpdateTargetId(SkillTargetSideType side, int? targetId)
    {
        var target = TargetOf(side);
        // Ids are compared first, so a repeated id costs no lookup. With target 3, id 3 does
        // nothing, 5 is looked up and null clears.
        if (target.Value?.Id != targetId)
        {
            target.Value = targetId is { } id ? BattleField.FindMember(id) : null;
        }
    }

    public ReactiveProperty<BattleMember?> TargetOf(SkillTargetSideType side) => side switch
    {
        SkillTargetSideType.Friends => FriendTarget,
        SkillTargetSideType.Enemies => EnemyTarget,
        _ => throw new ArgumentOutOfRangeException(nameof(side), side, null),
    };

    public void ClearEnemyTarget() => ClearEnemyTargetInternal();

    public void StartWorkAutoSerifEngine() => AutoSerif.StartWork();

    public void DiscardSerifOnBattleStart() => AutoSerif.DiscardJoin();

    public void RequestSerifOnBattleStart()
    {
        AutoSerif.Join();
        if (IsCpuPlayer)
        {
            // Join has run for a CPU player too; its joining line is dropped right after.
            DiscardSerifOnBattleStart();
        }
    }

    public void PlayJoinVoice()
    {
        if (!hasSaidJoinVoice)
        {
            hasSaidJoinVoice = true;
            PlayVoice(BattleVoice.Join);
        }
    }

    /// <summary>Gets the figures of the great skills ready. The effects of all others are small enough to come when they are used.</summary>
    public void BeginPreload()
    {
        foreach (var characterId in SpectacleCharacterIds)
        {
            BattleField.Visual.RequestSpectaclePoolOperation(BattleEffectPoolRequestType.Preload, characterId);
        }
    }

    public override void OnCommandSkillStatusChanged(ExecutableSkillStatusResponse response)
    {
        base.OnCommandSkillStatusChanged(response);
        // Comes after the base call, so the queue turns with the new status already taken in.
        RotateOwnQueue();
    }

    public override void DiscardCommand(CommandSkillExecutionResponse response)
    {
        base.DiscardCommand(response);
        if (response.ExecutableSkillType == ExecutableSkillType.ModeSkill)
        {
            ModeSkill?.ReserveCancel();
        }

        RotateOwnQueue();
    }

    public override void ExecuteModeSkill(ModeSkillExecutionResponse response)
    {
        ModeSkill?.ReserveCancel();
        RotateOwnQueue();
    }

    public override void ExecuteActivity(BattleActivityResponse activity)
    {
        // For HealHp, Value2 is the healer's member id. Only another player of the same side
        // brings the line: healing oneself, or a healer who is not a Player, does not.
        if (activity.Type == BattleActivityType.HealHp
            && BattleField.FindMember(activity.Value2) is Player healer && healer != this && healer.IsFriendlyMember == IsFriendlyMember)
        {
            AutoSerif.HealSelfFromOther(healer.Id);
        }

        base.ExecuteActivity(activity);
    }

    public override void OnBeforeRemovePartyMember(BattleMember removeTarget)
    {
        // A member about to leave must not stay behind as the friend target.
        if (FriendTarget.Value == removeTarget)
        {
            FriendTarget.Value = null;
        }
    }

    public override void OnFinishedBattle(bool sayWinAutoSerif)
    {
        if (sayWinAutoSerif)
        {
            AutoSerif.Win();
        }
    }

    /// <summary>
    /// A character behind several special skills is listed once, and skills without a source
    /// character are dropped: 7, null, 7, 9 gives 7 and 9.
    /// </summary>
    protected override HashSet<int> GetSpectacleCharacterIds() =>
        [.. CommandSkills.Where(static skill => skill.IsSpecialEffect).Select(static skill => skill.SourceCharacterId).OfType<int>()];

    /// <summary>
    /// Goes through the property, so the constructor's listener also takes the player off the old
    /// target's list.
    /// </summary>
    protected override void ClearEnemyTargetInternal() => EnemyTarget.Value = null;

    protected override void Dispose(bool disposing)
    {
        // The listener acts only on a change of target, and leaving is none, so the player is
        // taken off the last target's list here.
        EnemyTarget.Value?.TargetedEnemies.Remove(this);
        base.Dispose(disposing);
    }

    /// <summary>The user's own choice of targets comes from the hub's stream; frames only bring a taunt.</summary>
    private void UpdateTargets(PlayerBattleMemberParameterResponse response)
    {
        if (IsCurrentPlayer)
        {
            FixTargetMemberId = response.EnemyFixTarget;
        }
        else if (response.FriendTarget is { } friend)
        {
            UpdateTargetId(SkillTargetSideType.Friends, friend);
        }

        // A null id leaves the target as it is, so a frame without a taunt does not undo the
        // user's own choice.
        if ((IsCurrentPlayer ? response.EnemyFixTarget : response.EnemyTarget) is { } enemy)
        {
            UpdateTargetId(SkillTargetSideType.Enemies, enemy);
        }

        // As null clears nothing above, the end of a taunt needs its own flag. A new taunt in the
        // same record wins over the release.
        if (response is { EnemyFixTarget: null, IsDetachEnemyFixTargetInBattleFrame: true })
        {
            ClearEnemyTarget();
        }
    }

    /// <summary>
    /// Grows a skill once, though frames may repeat it: the records A, A, null, B grow A once and
    /// then B. Only a record without a grown skill opens the way for the next. Growing comes before
    /// the property is set, so listeners get the skill already grown.
    /// </summary>
    private void UpdateGrownSkill(CommandSkillResponse? grown)
    {
        if (grown is null)
        {
            grewSkillInWave.Value = null;
        }
        else if (grewSkillInWave.Value is null)
        {
            var skill = CommandSkillByMemberSkillId[grown.MemberSkillId];
            skill.Grow(grown);
            grewSkillInWave.Value = skill;
        }
    }

    private void RotateOwnQueue()
    {
        // The reserved queue belongs to the user's player; events of other players must not turn
        // it.
        if (IsCurrentPlayer)
        {
            BattleField.CurrentPlayer.RotateReservedSkill(isWaitCancel: false, isReserveWaitingSkill: true);
        }
    }
}
