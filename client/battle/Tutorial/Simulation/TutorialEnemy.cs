/*
 * Runs an enemy of the tutorial's battle together with the countdowns of its parts. PrepareAuto,
 * or ForcePrepareSkill for a given skill, fills waitingSkills through Prepare, which starts one
 * wait for them all and publishes the news. ExecuteSkill then takes one skill from the queue at
 * each call and ends the wait with the last. The constructor also writes to the EnemyResponse it
 * is given, so that its skills, ids and parameters agree with this object.
 */
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Battle.Quest;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>A part of an enemy, which counts the enemy's turns down to its own skill.</summary>
public sealed class TutorialEnemyPart(EnemyPartMasterResponse master)
{
    public EnemyPartMasterResponse Master => master;

    public int CurrentSkillCount { get; private set; } = master.InitialSkillCount;

    public void Decrement() => CurrentSkillCount = EnemyPartCounts.Next(CurrentSkillCount, master.SkillCount);
}

/// <summary>An enemy uses the skills of the parts that are due, else that of its default part. An immortal one takes no harm.</summary>
public sealed class TutorialEnemy : TutorialBattleMember
{
    /// <summary>
    /// Both limits are in seconds and can occur. Appear adds 1 to the upper one because Random.Next
    /// leaves its upper bound out, so the pause is 3, 4, 5 or 6.
    /// </summary>
    private const int ShortestFirstPause = 3;
    private const int LongestFirstPause = 6;

    private readonly TutorialQuestWaveEnemyMasterResponse waveEnemy;
    private readonly TutorialCommandSkill[] commandSkills;
    private readonly TutorialEnemyPart[] parts;
    private Queue<EnemyPartSkillMasterResponse> waitingSkills = [];

    public TutorialEnemy(TutorialQuestWaveEnemyMasterResponse waveEnemy, TutorialQuestMasterResponse quest, TutorialQuestBattleFieldMainLoop mainLoop)
        : base(waveEnemy.Enemy.Id, waveEnemy.EnemyPosition, mainLoop)
    {
        this.waveEnemy = waveEnemy;
        var (start, masters) = (Enemy.Parameter.BattleMemberParameterResponse, quest.EnemyInitializationMasters);
        (CurrentHp, MaxHp, CurrentMp, MaxMp) = (start.Hp, start.MaxHp, start.Mp, start.MaxMp);
        Power = new PowerResponse { Attack = waveEnemy.Attack, Dexterity = waveEnemy.Dexterity, Recovery = waveEnemy.Heal };
        // The mask's skill has to join the list before commandSkills is built from it, or SkillOf
        // couldn't find it later.
        Enemy.CommandSkills = waveEnemy.MaskSkill is { } mask ? [.. Enemy.CommandSkills, mask] : Enemy.CommandSkills;
        commandSkills = Array.ConvertAll(Enemy.CommandSkills, skill => new TutorialCommandSkill(skill, this, quest.EnemyCommandSkillFeatureMasters));
        // Parts are found by this pattern id, not by the enemy's own id, so several enemies can
        // share one set of parts.
        var pattern = masters.EnemyMasters.First(master => master.EnemyId == Enemy.EnemyId).SkillCountPatternId;
        // The order matters, because PrepareAuto falls back on parts[0].
        parts = [.. masters.EnemyPartMasters.Where(part => part.EnemyId == pattern).OrderBy(static part => part.PartId).Select(static part => new TutorialEnemyPart(part))];
        foreach (var (record, part) in Enemy.Parts.Join(parts, static record => record.PartId, static part => part.Master.PartId, static (record, part) => (record, part)))
        {
            // At this point IsModeChanged is still false, so a masked part gets the mask's skill
            // besides its own. For the others SelectSkill repeats their first skill, which
            // Distinct removes.
            record.MemberSkillIds = [.. part.Master.Skills.Append(SelectSkill(part)).Select(skill => SkillOf(skill).MemberSkillId).Distinct()];
        }

        // Comes last because it reads the HP, MP and parts set above.
        Enemy.Parameter = ToEnemyParameterResponse();
    }

    public EnemyResponse Enemy => waveEnemy.Enemy;

    public bool IsImotal => waveEnemy.IsImotal;

    /// <summary>Until the script sets it, the masked part uses the mask's skill in place of its own.</summary>
    public bool IsModeChanged { get; set; }

    /// <summary>
    /// Peek throws on an empty queue, so the status is checked first: the wait is cleared together
    /// with the last skill.
    /// </summary>
    public override bool IsSpecialSkillReady => WaitStatus == WaitStatus.Ready && SkillOf(waitingSkills.Peek()).SkillResponse.CommandSkillType == CommandSkillType.Spectacle;

    private IEnumerable<TutorialEnemyPart> NotDefaultParts => parts.Where(static part => part.Master.PartId != EnemyPartCounts.DefaultPartId);

    /// <summary>Its wave begins: it lets the party have the first word.</summary>
    public void Appear() => IdleDuration = Clock.Seconds(MainLoop.Random.Next(ShortestFirstPause, LongestFirstPause + 1));

    /// <summary>
    /// An immortal enemy isn't healed this way either, since a negative value is replaced by 0 as
    /// well.
    /// </summary>
    public override void ReduceHp(int reduce) => base.ReduceHp(IsImotal ? 0 : reduce);

    public override bool AttachStatusEffect(int statusEffectId, TutorialBattleMember executer, int additionalCount) =>
        !(IsImotal && MainLoop.StatusEffectMasters[statusEffectId].BuffDebuffType == BuffDebuffType.Debuff) && base.AttachStatusEffect(statusEffectId, executer, additionalCount);

    public override void PrepareAuto()
    {
        if (MainLoop.LetsMembersChoose && !MainLoop.Players.All(static player => player.IsDead))
        {
            // ToArray fixes the choice before the countdown below. Left lazy, the filter would run
            // in Prepare and see the counts of the next turn.
            var due = NotDefaultParts.Where(static part => EnemyPartCounts.IsDue(part.CurrentSkillCount)).DefaultIfEmpty(parts[0]).ToArray();
            DecrementSkillCount();
            Prepare(due.Select(SelectSkill), null);
        }
    }

    public override void ForcePrepareSkill(int skillId, int? forceWait)
    {
        // The mask's skill isn't among the skills of a part's master, so naming it here throws
        // unless a part lists it too.
        var part = Array.Find(parts, part => part.Master.Skills.Any(skill => skill.EnemyCommandSkillId == skillId))
            ?? throw new ArgumentException($"Not found skill id in enemy parts. id:{skillId}");
        // Moves the countdown on until this part has reached 0, as if the turns had passed, and
        // the other parts move with it. The default part has no countdown and is ready at once.
        while (part.Master.PartId != EnemyPartCounts.DefaultPartId && part.CurrentSkillCount > 0)
        {
            DecrementSkillCount();
        }

        Prepare(part.Master.Skills.Where(skill => skill.EnemyCommandSkillId == skillId), forceWait);
    }

    public override void ExecuteSkill(int executionId, TutorialBattleFrameResult frameResult)
    {
        var next = waitingSkills.Dequeue();
        var skill = SkillOf(next);
        // With two skills queued, the first call leaves the expired wait in place, so CanExecute
        // holds again once that skill's duration is over. The second call empties the queue and
        // clears the wait.
        WaitTimeout = waitingSkills.Count > 0 ? WaitTimeout : null;
        // Must come before the targets are reset below, because the features read them. The pause
        // is drawn in milliseconds with IdleDurationTo left out, unless both bounds are equal,
        // when that value is used.
        skill.Execute(executionId, frameResult);
        (ExecutingSkill, AdditionalIdleDuration) = (Clock.Milliseconds(skill.Duration), MainLoop.Random.Next(next.IdleDuration, next.IdleDurationTo));
        (EnemyTargetId, FriendTargetId) = (null, null);
        MainLoop.EventExecuter.SetExecuteSkillInfo(Id, skill.CommandSkillId);
    }

    public EnemyBattleMemberParameterResponse ToEnemyParameterResponse() => new()
    {
        BattleMemberParameterResponse = ToParameterResponse(),
        CurrentSkillCounts = NotDefaultParts.ToDictionary(static part => part.Master.PartId, static part => part.CurrentSkillCount),
        CurrentSkillCategories = NotDefaultParts.ToDictionary(static part => part.Master.PartId, static part => part.Master.InitialSkillCategory),
        CurrentPartGroup = 1,
    };

    private TutorialCommandSkill SkillOf(EnemyPartSkillMasterResponse skill) => commandSkills.First(own => own.CommandSkillId == skill.EnemyCommandSkillId);

    /// <summary>
    /// The masked part is the only one affected, and only until the mode changes. Otherwise a part
    /// uses the first skill of its master.
    /// </summary>
    private EnemyPartSkillMasterResponse SelectSkill(TutorialEnemyPart part) =>
        waveEnemy.MaskPartId == part.Master.PartId && !IsModeChanged ? new() { EnemyCommandSkillId = waveEnemy.MaskSkill.CommandSkillId } : part.Master.Skills[0];

    private void DecrementSkillCount()
    {
        foreach (var part in NotDefaultParts)
        {
            part.Decrement();
        }
    }

    private void Prepare(IEnumerable<EnemyPartSkillMasterResponse> skills, int? forceWait)
    {
        waitingSkills = new(skills);
        // The queued skills share the longest of their waits: with waits of 3 and 8 seconds, all
        // of them become ready after 8. The state is read after the countdown has moved, so the
        // message carries the new counts.
        var (wait, state) = (forceWait ?? waitingSkills.Max(skill => SkillOf(skill).GetWaitTime()), ToEnemyParameterResponse());
        WaitTimeout = Clock.Seconds(wait);
        MainLoop.UpdateMembersCache.Add(this);
        // Names only the first skill in the queue, even when several are to follow.
        MainLoop.ServiceInvoker.Publish(new EnemySkillPreparedResponse
        {
            ExecutableSkillStatusResponse = new() { BattleMemberId = Id, MemberSkillId = SkillOf(waitingSkills.Peek()).MemberSkillId, WaitTime = wait, MessageIds = [] },
            CurrentSkillCounts = state.CurrentSkillCounts,
            CurrentSkillCategories = state.CurrentSkillCategories,
        });
    }
}
