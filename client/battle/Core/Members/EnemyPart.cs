/*
 * Turns the countdown of one enemy part into streams that can be watched. Each record that Enemy
 * applies reaches Update, which swaps in a new SkillCountModel; the skill name follows from that
 * alone, and the visible status from it together with the enemy's flags and skill executions.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Data.Character;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>What a part counts down to. No two are equal, so listeners hear of every record.</summary>
public sealed class SkillCountModel(int partId, int count, int category, int commandSkillId)
{
    public int PartId => partId;

    public int Count => count;

    public CommandSkillCategory Category => (CommandSkillCategory)category;

    public int CommandSkillId => commandSkillId;
}

/// <summary>A head, a paw or a tail of an enemy, which counts the players' turns until its own skill.</summary>
public sealed class EnemyPart : BattleLogic
{
    private readonly Enemy enemy;
    private readonly EnemyPartResponse response;
    private readonly ReactiveProperty<SkillCountModel> currentSkillCount;

    public EnemyPart(Enemy enemy, EnemyPartResponse response)
    {
        (this.enemy, this.response) = (enemy, response);
        // PartId reads the response field, so the fields are set first.
        currentSkillCount = new(new SkillCountModel(PartId, 0, 0, 0));
        // Id 0 is skipped, so the last name stays; null lasts only until the first real id.
        CurrentCommandSkillName = Latest<string?>(
            currentSkillCount.Where(static count => count.CommandSkillId != 0).Select(static count => CommandSkillMasterCache.ByCommandSkillId[count.CommandSkillId].Name), null);

        // CombineLatest is silent until both sides have a value; the leading false lets
        // VisibleStatus work before the first execution.
        var isSpent = enemy.OnCommandSkillCountVisible()
            .CombineLatest(currentSkillCount, (execution, count) => execution is not null && response.MemberSkillIds?.Contains(execution.Command.MemberSkillId) == true && count.Count <= 0)
            .StartWith(false);
        // One shared bit is enough: groups 5 and part 4 give 4, shown; groups 5 and part 2 give 0,
        // hidden.
        var isShown = FlagStreams.All(
            enemy.CurrentPartGroup.Select(groups => (groups & PartGroupId) > 0), enemy.IsFieldUIVisible, enemy.IsVisible, enemy.IsForceHidden.Not());
        VisibleStatus = Latest(isShown.CombineLatest(isSpent, static (shown, spent) =>
            !shown ? SkillCountVisibleStatus.Hidden : spent ? SkillCountVisibleStatus.HiddenAnime : SkillCountVisibleStatus.Visible));
    }

    public int PartId => response.PartId;

    public bool IsSpecial => response.IsSpecial;

    /// <summary>One bit for each group that it belongs to.</summary>
    public int PartGroupId => response.PartGroupId;

    public IReadOnlyReactiveProperty<SkillCountModel> CurrentSkillCount => currentSkillCount;

    public IReadOnlyReactiveProperty<string?> CurrentCommandSkillName { get; }

    public IReadOnlyReactiveProperty<SkillCountVisibleStatus> VisibleStatus { get; }

    public void Update(int currentSkillCount, int currentSkillCategory, int currentCommandSkillId)
    {
        var wasSpent = this.currentSkillCount.Value.Count == 0;
        this.currentSkillCount.Value = new SkillCountModel(PartId, currentSkillCount, currentSkillCategory, currentCommandSkillId);
        if (wasSpent && currentSkillCount > 0)
        {
            // A count that climbs from 0 starts a new countdown. isSpent is false for a null
            // execution, whereas an old one left standing would hide the count as soon as it
            // reached 0 again.
            enemy.OnCommandSkillCountVisibleNext(null);
        }
    }
}
