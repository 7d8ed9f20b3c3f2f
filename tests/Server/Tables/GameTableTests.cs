using Solvane;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.SolvaneObject;

namespace Server.Tests.Tables;

/// <summary>The tables that ship with the game agree with each other, by the rules that the areas state, and with the other content.</summary>
public class GameTableTests : TableChecks
{
    private static readonly TableRules rules = new(Path.Combine(ServerFolder.Content, "..", "server"));

    [Fact]
    public void Every_row_that_a_row_names_exists() => AssertNone(References.Broken(Tables, rules.Names));

    [Fact]
    public void Keys_are_unique() => AssertNone(References.Doubled(Tables, rules.Keys));

    [Fact]
    public void No_table_and_no_id_is_left_unchecked() => AssertNone(References.Tables(Tables)
        .Where(table => !rules.Alike.Contains(table) && !rules.Keys.Any(key => key.StartsWith($"{table}.", StringComparison.Ordinal)))
        .Select(table => $"{table} has no key")
        .Concat(References.UncheckedIds(Tables, [.. rules.Names, .. rules.Keys, .. rules.Free])));

    [Fact]
    public void Every_quest_has_one_boss_with_a_picture() => Assert.All(Tables.Master.BattleQuestMasterRawResponse, quest =>
    {
        var boss = Assert.Single(Tables.Master.QuestWaveEnemyMasterResponses, enemy =>
            (enemy.QuestId, enemy.Difficulty, enemy.EnemyType) == (quest.QuestId, quest.Difficulty, EnemyType.Boss));
        var picture = Path.GetFileNameWithoutExtension(Tables.Master.EnemyMasterResponses.Single(enemy => enemy.EnemyId == boss.EnemyId).ImagePath);
        Assert.True(HasFile(Path.Combine(ServerFolder.Content, "bundles", $"textures_quest_topenemyimages_{picture[..^2]}00"), picture), picture);
    });

    /// <summary>Enemies may call others, who bring ailments of their own.</summary>
    [Fact]
    public void Quests_warn_of_the_ailments_that_await_the_party()
    {
        var battles = Tables.Of<BattleTables>();
        var features = battles.SkillFeature.ToLookup(static feature => feature.CommandSkillId);
        var ailments = Tables.Master.StatusEffectMasterResponse
            .Where(static effect => Tables.Master.StatusEffectCategoryMasterResponse.Single(kind => kind.StatusEffectCategoryId == effect.StatusEffectCategoryId).StatusEffectFlags.HasFlag(StatusEffectFlags.Ailment))
            .ToDictionary(static effect => effect.StatusEffectId, static effect => effect.StatusEffectCategoryId);

        AssertNone(
            from quest in Tables.Master.QuestDetailMasterResponses
            let acts = Tables.Master.QuestWaveEnemyMasterResponses
                .Where(enemy => (enemy.QuestId, enemy.Difficulty) == (quest.QuestId, quest.Difficulty)).SelectMany(enemy => ActsOf(enemy.EnemyId)).ToArray()
            let called = acts.Where(static act => act.FeatureType == CommandSkillFeatureType.Summon).SelectMany(act => ActsOf(act.Rate1Min))
            let inflicted = acts.Concat(called).Where(static act => act.TargetSideType == SkillTargetSideType.Enemies)
                .Select(act => ailments.GetValueOrDefault(act.StatusEffectId ?? 0)).Where(static kind => kind > 0).Distinct().Order()
            let warning = string.Join(',', inflicted)
            where warning != (quest.WarningCategoryIds ?? "")
            select $"{quest.QuestId} {quest.Difficulty} warns of {quest.WarningCategoryIds} instead of {warning}");

        IEnumerable<CommandSkillFeatureMasterResponse> ActsOf(int enemyId) => battles.EnemyPart
            .Where(part => part.EnemyId == enemyId).SelectMany(static part => part.SkillIds)
            .Concat(battles.EnemyNature.Where(nature => nature.EnemyId == enemyId).SelectMany(static nature => new[] { nature.TurningSkillId, nature.LastSkillId }).OfType<int>())
            .SelectMany(skill => features[skill]);
    }

    [Fact]
    public void Every_level_can_be_reached()
    {
        Assert.Equal(Tables.Master.UserLevelMasterResponse, Tables.Master.UserLevelMasterResponse.OrderBy(level => level.TotalExp));
        Assert.All(Tables.Master.CharacterRankMasterResponse, rank =>
        {
            Assert.All(Enumerable.Range(1, rank.MaxLevel), level => Tables.Growth.GetNeedExpByLevel(rank.Rank, level));
            Assert.All(Tables.Master.CharacterMasterResponse, character =>
                Tables.Growth.GetPowerByLevel(character.GrowPatternId, rank.MaxLevel, character.BasePower, character.MaxPower));
        });
    }

    [Fact]
    public void Every_bonus_of_a_companions_skill_can_be_reached() => AssertNone(
        from companion in Tables.Master.CharacterMasterResponse
        let highest = Tables.Master.CharacterRankMasterResponse.Single(rank => rank.Rank == companion.Rank).MaxRawSkillLevel / GameTables.RawSkillLevel
        from bonus in Tables.Skills[companion.CommandSkillId].LevelBonuses
        where bonus.Level > highest
        select $"{companion.Name} ends at {highest}, before the bonus of {bonus.Level}");

    /// <summary>Quests drop it, places hide it, or somebody sells or gives it.</summary>
    [Fact]
    public void Every_material_that_is_asked_for_can_be_found()
    {
        var things = Everything().Where(static found => found.Value is SolvaneObjectResponse or Reward)
            .ToLookup(static found => found.Column is "Needs" or "Materials", static found => found.Value as Reward? ?? (SolvaneObjectResponse)found.Value);
        var hidden = Everything().Where(static found => found.Place.StartsWith("GatherPlace", StringComparison.Ordinal)).Select(static found => found.Value).OfType<int>();
        var forEvolution = Tables.Master.CharacterMasterResponse.SelectMany(static companion => companion.EvolutionMaterials ?? []).Select(static need => need.MaterialId);

        Assert.Empty(MaterialsIn(things[true]).Concat(forEvolution).Except(MaterialsIn(things[false])).Except(hidden));

        static IEnumerable<int> MaterialsIn(IEnumerable<Reward> rewards) => rewards.Where(static thing => thing.Category == ObjectCategory.AccessoryMaterial).Select(static thing => thing.Id);
    }

    [Fact]
    public void Every_asset_that_a_row_names_is_there() => AssertNone(
        from found in Everything()
        let asset = found.Value switch
        {
            QuorinAssetSourceResponse source => source,
            QuorinAssetSourceResponseNullable { HasValue: true } source => source.Value,
            _ => null,
        }
        where asset is not null
        where !new[] { "bundles", "resources" }.Any(folder => HasFile(Path.Combine(ServerFolder.Content, folder, asset.AssetBundleName), asset.AssetName))
        select $"{found.Place}: there is no {asset.AssetPath}");

    /// <summary>Without a picture, whoever wears it would lose their hair and get nothing for it.</summary>
    [Fact]
    public void Whatever_can_be_worn_is_seen_on_its_wearer() => AssertNone(
        from recipe in Tables.Of<AccessoryTables>().Recipe
        where recipe.AvatarPartSlotPatternId >= 0
        where !Tables.Master.AvatarTextureAssetResponses.Any(part => part.PartCategory is AvatarPartCategory.HeadAccessory or AvatarPartCategory.FaceAccessory && part.PartId == recipe.RecipeId)
        select $"{recipe.Name} has no row {recipe.RecipeId} in AvatarTextureAsset");

    [Fact]
    public void Every_piece_of_music_is_there() => Assert.All(
        Everything().Where(found => found.Column.EndsWith("BgmName", StringComparison.Ordinal) && found.Value is not ""),
        found => Assert.Contains((string)found.Value, Cues("Bgm_Builtin")));

    [Fact]
    public void Everybody_who_speaks_has_a_voice()
    {
        Assert.All(Tables.Master.NaviCharaCampMessageMasterResponses, message => Assert.Contains($"nav_{message.VoiceId:000}", Cues("Voice_Builtin")));
        Assert.All(Tables.Master.EnemyMasterResponses, enemy => Assert.NotEmpty(Cues($"BattleVoice_{enemy.VoiceId:000000}")));
    }

    [Fact]
    public void Every_companion_moves_speaks_and_has_a_stamp_in_the_book()
    {
        var voices = Cues("SE_Builtin").ToHashSet();
        AssertNone(
            from companion in Tables.Master.CharacterMasterResponse
            from need in NeedsOf(companion)
            where !need.IsThere
            select $"{companion.Name} lacks {need.Name}");

        IEnumerable<(string Name, bool IsThere)> NeedsOf(CharacterMasterResponse companion)
        {
            var (figure, id, sheet) = (companion.IconLarge.AssetName, $"{companion.CharacterId:00000000}", $"CharacterSe_{companion.CharacterGroupId:00000000}");
            yield return ($"content/resources/Figures/{figure}", HasFile(Path.Combine(ServerFolder.Content, "resources", "Figures"), figure));
            yield return ($"content/resources/Animations/Characters/{companion.CodeName}/", Directory.Exists(Path.Combine(ServerFolder.Content, "resources", "Animations", "Characters", companion.CodeName)));
            yield return ($"content/bundles/data_spectacle/{companion.CharacterId}/spectacle_master.xml", HasFile(Path.Combine(ServerFolder.Content, "bundles", "data_spectacle", $"{companion.CharacterId}"), "spectacle_master"));
            yield return ($"se_appeal_{id} in {sheet}.tsv", Cues(sheet).Contains($"se_appeal_{id}"));
            yield return ($"chv_{id}_01, _10 and _11 in SE_Builtin.tsv", voices.IsSupersetOf([$"chv_{id}_01", $"chv_{id}_10", $"chv_{id}_11"]));
            yield return ("a stamp in CharacterBookRewardMaster.tsv", Tables.Master.CharacterBookRewardMasterResponse.Any(reward =>
                (reward.CharacterGroupId, reward.Item.ObjectCategory) == (companion.CharacterGroupId, ObjectCategory.Stamp)));
        }
    }

    [Fact]
    public void Every_page_of_help_has_its_picture() => AssertNone(Tables.Master.HelpMasterResponses.Select(page => $"Help/{page.ArticleId}")
        .Where(picture => !File.Exists(Path.Combine(ServerFolder.Content, "resources", picture + ".svg"))));

    [Fact]
    public async Task Players_can_have_whatever_is_given()
    {
        using var folder = new EmptyFolder();
        await using var server = await folder.StartAsync();
        var possessions = server.Get<Possessions>();

        AssertNone(
            from found in Everything()
            where found.Value is SolvaneObjectResponse or Reward
            let item = found.Value as Reward? ?? (SolvaneObjectResponse)found.Value
            where item.Category != ObjectCategory.None && !possessions.Knows(item.Category, item.Id)
            select $"{found.Place}: nobody can have {item.Category}:{item.Id}");
    }

    /// <summary>Every value in every table, also those inside of records and lists.</summary>
    private static IEnumerable<Found> Everything() =>
        from owner in Tables.Areas.Values.Prepend<object>(Tables.Master)
        from table in Column.MembersOf(owner.GetType())
        from found in Inside(table.Get(owner), TableFolder.NameOf(table), table.Name)
        select found;

    private static IEnumerable<Found> Inside(object? value, string place, string column) => value switch
    {
        null => [],
        string or Reward => [new(place, column, value)],
        System.Collections.IEnumerable list => list.Cast<object?>().SelectMany((item, row) => Inside(item, References.PlaceOf(place, row), column)),
        _ => Column.MembersOf(value.GetType())
            .SelectMany(member => Inside(member.Get(value), $"{place}, {member.Name}", member.Name))
            .Prepend(new(place, column, value)),
    };

    private sealed class EmptyFolder : ServerFolder
    {
        public Task<GameServer> StartAsync() => StartAsync(port: 0);
    }

    private sealed record Found(string Place, string Column, object Value);
}
