using Solvane;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Server.Tests.Tables;

/// <summary>The tables that ship with the game agree with each other and with the other content.</summary>
public class GameTableTests
{
    private static readonly GameTables tables = GameTables.Load(Path.Combine(ServerFolder.Content, "master"));

    [Fact]
    public void Every_row_that_a_row_names_exists() => AssertNone(References.Broken(tables, """
        CharacterMaster.Rank : CharacterRankMaster.Rank
        CharacterMaster.CommandSkillId : CommandSkillMaster.CommandSkillId
        CharacterMaster.GrowPatternId : GrowPatternMaster.GrowPatternId
        CharacterRankMaster.Rank : LevelMaster.Rank
        CharacterMaster.Rank : KnownCharacter.Rank
        CommandSkillMaster.IconAssetId : CommandSkillIconAssetMaster.CommandSkillIconId
        CommandSkillMaster.CommandSkillId : CommandSkillfeatureEffectMaster.CommandSkillId
        CommandSkillfeatureEffectMaster.CommandSkillId : CommandSkillMaster.CommandSkillId
        CommandSkillfeatureEffectMaster.TimelineId : CommandSkillTimelineMaster.TimelineId
        JobMaster.HpRank : JobParameterRankMaster.RankId
        JobMaster.AttackPowerRank : JobParameterRankMaster.RankId
        JobMaster.HealPowerRank : JobParameterRankMaster.RankId
        JobMaster.DexterityRank : JobParameterRankMaster.RankId
        JobMaster.ModeSkillId : ModeSkillMaster.ModeSkillId
        JobMaster.MotionType : MotionMasters.MotionType
        JobMaster.CommandSkill1.CommandSkillId : CommandSkillMaster.CommandSkillId
        JobMaster.CommandSkill2.CommandSkillId : CommandSkillMaster.CommandSkillId
        JobMaster.JobId+CommandSkill1.CommandSkillId : JobCommandSkillMaster.JobId+CommandSkillId
        JobMaster.JobId+CommandSkill2.CommandSkillId : JobCommandSkillMaster.JobId+CommandSkillId
        JobCommandSkillMaster.JobId : JobMaster.JobId
        AvatarPartMaster.PartCategory+PartId : AvatarTextureAsset.PartCategory+PartId
        AvatarPartMaster.ConfigurableJobIds.JobId : JobMaster.JobId
        AvatarTextureAsset.PartCategory : PartCategoryMasters.PartCategory
        AccessoryMaster.AvatarPartSlotPatternId : AvatarPartSlotPatternMaster.PatternId
        EnemyMaster.EnemyCategoryId : EnemyCategoryMaster.EnemyCategoryId
        EnemySupportSkillMaster.EnemyId : EnemyMaster.EnemyId
        EnemySupportSkillMaster.SupportSkillType : SupportSkillTypeMaster.SupportSkillTypeId
        SupportSkillTypeMaster.SupportSkillTypeId : SupportSkillFeatureMaster.SupportSkillTypeId
        QuestGroupMaster.BackgroundAssetId : BattleBackgroundAsset.BattleBackgroundAssetId
        QuestMasterRaw.QuestGroupId : QuestGroupMaster.QuestGroupId
        QuestMasterRaw.QuestId+Difficulty : BattleQuestMasterRaw.QuestId+Difficulty
        BattleQuestMasterRaw.QuestId+Difficulty : QuestMasterRaw.QuestId+Difficulty
        BattleQuestMasterRaw.QuestId+Difficulty : QuestStageDropMaster.QuestId+Difficulty
        BattleQuestMasterRaw.QuestId+Difficulty : QuestWaveMaster.QuestId+Difficulty
        BattleQuestMasterRaw.RoleLimitationId : QuestRoleLimitationMaster.RoleLimitationId
        BattleQuestMasterRaw.QuestBattleBgmSetId : QuestBattleBgmSetMaster.QuestBattleBgmSetId
        BattleQuestMasterRaw.PlayerPositionPatternId : BattlePositionPattern.PositionPatternId
        QuestStageDropMaster.QuestId+Difficulty : QuestMasterRaw.QuestId+Difficulty
        QuestDetailMaster.QuestId+Difficulty : QuestMasterRaw.QuestId+Difficulty
        QuestWaveMaster.QuestId+Difficulty+WaveId : QuestWaveEnemyMaster.QuestId+Difficulty+WaveId
        QuestWaveEnemyMaster.QuestId+Difficulty+WaveId : QuestWaveMaster.QuestId+Difficulty+WaveId
        QuestWaveEnemyMaster.EnemyId : EnemyMaster.EnemyId
        MainQuestMaster.QuestGroupId : QuestGroupMaster.QuestGroupId
        MainQuestMaster.WorldId+AreaId : MainQuestWorldMapMaster.WorldId+Areas.AreaId
        GrowMaterialMaster.Points.TargetRank : CharacterRankMaster.Rank
        SceneMaster.SceneHintSetId : SceneHintMaster.SceneHintSetId
        SceneMaster.ArticleId? : HelpMaster.ArticleId
        HelpMaster.ChapterId : HelpChapterMaster.ChapterId
        HelpMaster.ArticleId : ArticleMaster.ArticleId
        RelatedHelpMaster.ArticleId : HelpMaster.ArticleId
        EventQuestGroup.QuestGroupId : QuestGroupMaster.QuestGroupId
        EventQuestGroup.QuestGroupId+UnlockedQuests.QuestId+UnlockedQuests.Difficulty : QuestMasterRaw.QuestGroupId+QuestId+Difficulty
        News.NewsRewardItemSetId? : NewsReward.NewsRewardItemSetId
        NewPlayer.CharacterIds : CharacterMaster.CharacterId
        NewPlayer.JobIds : JobMaster.JobId
        NewPlayer.Role : NewPlayerDeck.Role
        NewPlayerDeck.JobId+Role : JobMaster.JobId+RoleType
        NewPlayerDeck.JobId : NewPlayer.JobIds
        NewPlayerDeck.Members? : CharacterMaster.CharacterGroupId
        NewPlayerQuest.QuestId+Difficulty : QuestMasterRaw.QuestId+Difficulty | StoryQuestMaster.QuestId+Difficulty
        StoryQuestMaster.QuestGroupId : QuestGroupMaster.QuestGroupId
        """));

    [Fact]
    public void Keys_are_unique() => AssertNone(References.Doubled(tables, """
        UserLevelMaster.Level
        LevelMaster.Rank+Level
        CharacterMaster.CharacterId
        CharacterRankMaster.Rank
        CommandSkillMaster.CommandSkillId
        CommandSkillTimelineMaster.TimelineId+TimelineSequence
        JobMaster.JobId
        AvatarTextureAsset.PartCategory+PartId
        AccessoryMaster.AccessoryId
        AvatarPartMaster.PartCategory+PartId
        AvatarColorMaster.PartCategory+ColorId
        EnemyMaster.EnemyId
        QuestGroupMaster.QuestGroupId
        QuestMasterRaw.QuestId+Difficulty
        BattleQuestMasterRaw.QuestId+Difficulty
        QuestWaveMaster.QuestId+Difficulty+WaveId
        SceneMaster.SceneName
        SceneHintMaster.SceneHintSetId+Order
        ArticleMaster.ArticleId
        HelpMaster.ChapterId+PageNumber
        NaviCharaCampMessageMaster.MessageId
        EventQuestGroup.EventId
        News.NewsId
        LoginBonus.BonusId+PageNo+Order
        Letter.Id
        """));

    [Fact]
    public void Every_quest_has_one_boss_with_a_picture() => Assert.All(tables.Master.BattleQuestMasterRawResponse, quest =>
    {
        var boss = Assert.Single(tables.Master.QuestWaveEnemyMasterResponses, enemy =>
            (enemy.QuestId, enemy.Difficulty, enemy.EnemyType) == (quest.QuestId, quest.Difficulty, EnemyType.Boss));
        var picture = Path.GetFileNameWithoutExtension(tables.Master.EnemyMasterResponses.Single(enemy => enemy.EnemyId == boss.EnemyId).ImagePath);
        Assert.True(HasFile(Path.Combine(ServerFolder.Content, "bundles", $"textures_quest_topenemyimages_{picture[..^2]}00"), picture), picture);
    });

    [Fact]
    public void Every_level_can_be_reached()
    {
        Assert.Equal(tables.Master.UserLevelMasterResponse, tables.Master.UserLevelMasterResponse.OrderBy(level => level.TotalExp));
        Assert.All(tables.Master.CharacterRankMasterResponse, rank =>
        {
            Assert.All(Enumerable.Range(1, rank.MaxLevel), level => tables.Growth.GetNeedExpByLevel(rank.Rank, level));
            Assert.All(tables.Master.CharacterMasterResponse, character =>
                tables.Growth.GetPowerByLevel(character.GrowPatternId, rank.MaxLevel, character.BasePower, character.MaxPower));
        });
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
        select $"{found.Place}: there is no {asset._assetPath}");

    [Fact]
    public void Every_piece_of_music_is_there()
    {
        var cues = File.ReadLines(Path.Combine(ServerFolder.Content, "resources", "Sounds", "Bgm_Builtin.tsv")).Select(line => line.Split('\t')[0]).ToHashSet();

        Assert.All(Everything().Where(found => found.Column.EndsWith("BgmName", StringComparison.Ordinal)), found => Assert.Contains((string)found.Value, cues));
    }

    [Fact]
    public void Players_can_have_whatever_is_given()
    {
        var known = new Dictionary<ObjectCategory, IEnumerable<int>>
        {
            [ObjectCategory.Character] = tables.Characters.Keys,
            [ObjectCategory.CharacterGrowMaterial] = tables.Master.GrowMaterialMasterResponses.Select(material => material.MaterialId),
            [ObjectCategory.ConsumableItem] = tables.Master.ItemMasterResponses.Select(item => item.ItemId),
        };

        AssertNone(
            from found in Everything()
            where found.Value is SolvaneObjectResponse
            let item = (SolvaneObjectResponse)found.Value
            where !Possessions.CanGive(item.ObjectCategory) || (known.TryGetValue(item.ObjectCategory, out var ids) && !ids.Contains(item.ObjectId))
            select $"{found.Place}: nobody can have {item.ObjectCategory}:{item.ObjectId}");
    }

    /// <summary>Shows all faults at once, in full.</summary>
    private static void AssertNone(IEnumerable<string> faults) => Assert.False(faults.Any(), string.Join('\n', faults));

    private static bool HasFile(string folder, string name) => Directory.Exists(folder) && Directory.EnumerateFiles(folder, name + ".*").Any();

    /// <summary>Every value in every table, also those inside of records and lists.</summary>
    private static IEnumerable<Found> Everything() =>
        from owner in new object[] { tables.Master, tables.Server }
        from table in Column.MembersOf(owner.GetType())
        from found in Inside(table.Get(owner), TableFolder.NameOf(table), table.Name)
        select found;

    private static IEnumerable<Found> Inside(object? value, string place, string column) => value switch
    {
        null => [],
        string => [new(place, column, value)],
        System.Collections.IEnumerable list => list.Cast<object?>().SelectMany((item, row) => Inside(item, $"{place}, row {row + 1}", column)),
        _ => Column.MembersOf(value.GetType())
            .SelectMany(member => Inside(member.Get(value), $"{place}, {member.Name}", member.Name))
            .Prepend(new(place, column, value)),
    };

    private sealed record Found(string Place, string Column, object Value);
}
