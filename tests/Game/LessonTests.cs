/*
 * Starts a server on an empty state folder and gathers the skills that can turn up in the
 * tutorial's battles: those of the lessons' players, companions, jobs and enemies. The client's
 * own rules must then know the type of each feature of these skills, since a lesson is fought
 * without the server's battle.
 */
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Server.Tables;
using Solvane.Share.Enums;

namespace Game.Tests;

/// <summary>The tutorial's battles are fought by rules of the client's own, with skills from the server's tables.</summary>
public sealed class LessonTests
{
    [Fact]
    public async Task Every_skill_of_a_lesson_does_something_that_its_battle_knows()
    {
        await using var server = await GameServer.StartAsync(new()
        {
            StateFolder = Directory.CreateTempSubdirectory().FullName,
            ContentFolder = Resources.ContentRoot,
        });
        var (book, game, lessons, start) = (server.Get<BattleBook>(), server.Get<GameTables>(), server.Get<TutorialQuestTables>(), server.Get<PlayerTables>().NewPlayer);
        // Companions are the new player's characters and those of the tutorial's draw.
        var companions = start.CharacterIds.Concat(server.Get<TutorialTables>().TutorialDraw.Select(static row => row.CharacterId)).Select(id => game.Characters[id].CommandSkillId);
        var jobs = start.JobIds.SelectMany(id => server.Get<Loadouts>().SkillsOf(game.Jobs[id])).Select(static slot => slot.SkillId)
            .Where(id => book.Skills[id].CommandSkillType == CommandSkillType.Job);
        var enemies = lessons.TutorialEnemy.Select(static row => row.EnemyId).SelectMany(id => TutorialQuests.PartsOf(book, id)).SelectMany(static part => part.SkillIds);
        // Zero ids are dropped before the book is asked for their features, and skills in several
        // groups are checked once.
        int[] skills = [.. lessons.TutorialPlayer.SelectMany(static row => row.SkillIds).Where(static id => id != 0).Concat(companions).Concat(jobs).Concat(enemies).Distinct()];

        Assert.All(skills, id => Assert.All(book.FeaturesOf(id), static feature => Assert.True(TutorialCommandSkillFeature.Knows(feature.FeatureType), $"{feature.FeatureType}")));
    }
}
