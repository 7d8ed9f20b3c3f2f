using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Server.Battles;

/// <summary>What happened in a step, in the records that every battle hub sends.</summary>
internal sealed class Report
{
    /// <summary>None before the report is taken, and when it holds nothing that travels in a frame.</summary>
    public BattleFrameResponse? Frame { get; private set; }

    /// <summary>The enemies that changed. They travel beside the frame.</summary>
    public EnemyBattleMemberParameterResponse[] Enemies { get; private set; } = [];

    /// <summary>The skill that stops the battle until everybody has seen it.</summary>
    public int? PausingExecutionId { get; set; }

    /// <summary>Asks for a frame even if no member has changed: for the timers, or for something of the mode's own.</summary>
    public bool IsFrameWanted { get; set; }

    public List<ExecutableSkillStatusResponse> Prepared { get; } = [];

    public List<EnemySkillPreparedResponse> EnemyPrepared { get; } = [];

    public List<BattleEnemy> Summoned { get; } = [];

    public List<LeaveEnemyResponse> Left { get; } = [];

    public List<TargetChangedResponse> Targets { get; } = [];

    public List<(BattlePlayer Earner, BattleFeedResponse Feed)> Feeds { get; } = [];

    /// <summary>Players whose buttons show something else now.</summary>
    public HashSet<BattlePlayer> Panels { get; } = [];

    public List<(Member Victim, Member? Killer)> Deaths { get; } = [];

    public List<Member> Changed { get; } = [];

    public List<AutoHealResponse> AutoHeals { get; } = [];

    public List<CommandSkillExecutionResponse> Skills { get; } = [];

    public List<MemberSupportSkillExecutionsResponse> Supports { get; } = [];

    public List<StatusEffectFeatureExecutionResponse> Effects { get; } = [];

    public List<ModeSkillExecutionResponse> Modes { get; } = [];

    public List<StatusEffectFlashStatusResponse> Flashes { get; } = [];

    public List<SystemCommandExecutionResponse> SystemCommands { get; } = [];

    public bool NeedsFrame => IsFrameWanted || Changed.Count + AutoHeals.Count + Skills.Count + Supports.Count + Flashes.Count > 0;

    /// <summary>Shows activities on a member that no skill's timeline shows.</summary>
    public void Show(Member member, params BattleActivityResponse[] activities) => Show(member, null, activities);

    /// <param name="effect">What acts, which then shows it.</param>
    public void Show(Member member, Effect? effect, params BattleActivityResponse[] activities)
    {
        member.MarkChanged();
        Effects.Add(new()
        {
            StatusEffectHistoryId = effect?.HistoryId ?? 0,
            StatusEffectId = effect?.Master.StatusEffectId ?? 0,
            Target = Activity.Hit(member, activities),
            Children = [],
            Features = [],
        });
    }

    public void Close(long tick, FieldResponse field)
    {
        Enemies = [.. Changed.OfType<BattleEnemy>().Select(static enemy => enemy.ToParameters())];
        Frame = new()
        {
            Tick = tick,
            Field = field,
            Players = [.. Changed.OfType<BattlePlayer>().Select(static player => player.TakeParameters())],
            AutoHeals = OrNil(AutoHeals),
            Skills = OrNil(Skills),
            SupportSkills = OrNil(Supports),
            Effects = OrNil(Effects),
            ModeSkills = OrNil(Modes),
            FlashStatusEffects = OrNil(Flashes),
            SystemCommands = OrNil(SystemCommands),
        };
    }

    /// <summary>A client holds a frame's parameters back for a list of skills, even an empty one.</summary>
    private static T[] OrNil<T>(List<T> items) => items.Count == 0 ? null! : [.. items];
}
