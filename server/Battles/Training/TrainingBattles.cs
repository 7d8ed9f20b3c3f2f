/*
 * Builds a training battle from its table rows and opens it as the player's only training field.
 * Open finds the lesson, SetUp gathers names and enemies, and PartyOf makes the companions and the
 * player's fixed kit. The field gets a callback to SettleAsync, which stores the outcome through
 * the hall when the fight is over.
 */
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Server.Battles;

/// <summary>Opens the fields of training battles.</summary>
internal sealed class TrainingBattles(
    BattleFields fields, BattleBook book, Mercenaries mercenaries, Loadouts loadouts, GameTables game, TrainingTables tables, TrainingHall hall, Players players, Random random)
{
    /// <summary>None for a battle that there isn't.</summary>
    public TrainingField? Open(Player player, int trainingBattleId)
    {
        if (Array.Find(tables.TrainingLesson, lesson => lesson.TrainingBattleId == trainingBattleId) is not { } lesson)
        {
            return null;
        }

        // The new field is built before the old one is closed, so a lesson that fails to build
        // leaves the running battle alone. The callback keeps the uid and looks the player up
        // again when it settles.
        var field = new TrainingField(SetUp(lesson), PartyOf(player, lesson), book, random.Next(), isWon => SettleAsync(player.Uid, trainingBattleId, isWon));
        fields.CloseOf<TrainingField>(player.Uid);
        fields.Open(field);
        return field;
    }

    /// <summary>
    /// Each battle and group id must occur exactly once in its table, or Single throws. Enemies are
    /// sorted because the field judges the formation by the first.
    /// </summary>
    public TrainingSetUp SetUp(TrainingLessonRow lesson)
    {
        var battle = tables.TrainingBattle.Single(battle => battle.TrainingBattleId == lesson.TrainingBattleId);
        return new(
            lesson,
            battle.Name,
            tables.TrainingBattleGroup.Single(group => group.TrainingBattleGroupId == battle.TrainingBattleGroupId).Name,
            [
                .. from row in tables.TrainingEnemy
                   where row.TrainingBattleId == lesson.TrainingBattleId
                   orderby row.Position
                   select new EnemySpawn(row.EnemyId, row.Level, row.Position) { Type = row.IsBoss ? EnemyType.Boss : EnemyType.Normal },
            ]);
    }

    /// <summary>The player comes last, in front of the others.</summary>
    public Loadout[] PartyOf(Player player, TrainingLessonRow lesson)
    {
        // The kit sets role, job, status, supports and skills, so the player's own strength
        // doesn't count. Whatever else the loadout holds comes from their deck for that role.
        // Lesson skills take positions from 1 on, and the job's skills follow.
        var kit = mercenaries.LoadoutOf(lesson.KitId, lesson.Level);
        return
        [
            .. lesson.CompanionIds.Select(id => mercenaries.LoadoutOf(id, lesson.Level)),
            loadouts.Of(player, player.DeckOf(kit.Role)) with
            {
                Role = kit.Role,
                JobId = kit.JobId,
                Status = kit.Status,
                Supports = kit.Supports,
                Skills = [.. lesson.SkillIds.Select(static (skill, index) => new SkillSlot(skill, index + 1)), .. loadouts.SkillsOf(game.Jobs[kit.JobId])],
            },
        ];
    }

    private async Task<TrainingBattleResultResponse> SettleAsync(uint uid, int trainingBattleId, bool isWon)
    {
        // Filled in during the turn and read only after the await, so the null is never returned.
        TrainingBattleResultResponse result = null!;
        await fields.TakeTurnAsync(() => result = hall.Settle(players.Get(uid), trainingBattleId, isWon));
        return result;
    }
}

/// <param name="Lesson">How it is fought.</param>
/// <param name="Name">The battle's.</param>
/// <param name="GroupName">That of the group it belongs to.</param>
/// <param name="Enemies">In the order of their positions.</param>
internal sealed record TrainingSetUp(TrainingLessonRow Lesson, string Name, string GroupName, EnemySpawn[] Enemies);
