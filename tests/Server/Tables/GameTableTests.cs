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

    /// <summary>Which rows name which.</summary>
    private const string Names = """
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
        CommandSkillTimelineMaster.EffectId? : VisualEffectAssetMaster.EffectId | AudioAssetMaster.AudioAssetId
        EmotionMaster.VisualEffectId? : VisualEffectAssetMaster.EffectId
        GrowMaterialMaster.Points.MaterialId : GrowMaterialMaster.MaterialId
        MainQuestWorldMapMaster.WorldId : MainQuestWorldMapMaster.Areas.WorldId
        MainQuestWorldMapMaster.Areas.WorldId : MainQuestWorldMapMaster.WorldId
        """;

    /// <summary>By what the rows of each table are told apart.</summary>
    private const string Identities = """
        AccessoryMaster.AccessoryId
        ArticleMaster.ArticleId
        AudioAssetMaster.AudioAssetId
        AudioAssetMaster.AudioName
        AvatarColorMaster.PartCategory+ColorId
        AvatarPartMaster.PartCategory+PartId
        AvatarPartSlotPatternMaster.PatternId
        AvatarTextureAsset.PartCategory+PartId
        BattleBackgroundAsset.BattleBackgroundAssetId
        BattlePositionPattern.PositionPatternId
        BattleQuestMasterRaw.QuestId+Difficulty
        CharacterMaster.CharacterId
        CharacterMaster.BookId+EvolutionCount
        CharacterRankMaster.Rank
        ColosseumRankMaster.Rank
        CommandSkillIconAssetMaster.CommandSkillIconId
        CommandSkillMaster.CommandSkillId
        CommandSkillTimelineMaster.TimelineId+TimelineSequence
        CommandSkillfeatureEffectMaster.CommandSkillId+CommandSkillEffectType+CommandSkillFeatureSeq+ActionCount
        DailyEvent.Id
        NeighbourBattle.Uid
        EmotionMaster.EmotionId
        EnemyCategoryMaster.EnemyCategoryId
        EnemyMaster.EnemyId
        EnemySupportSkillMaster.EnemyId+LevelFrom+SupportSkillType
        EventQuestGroup.EventId
        GrowMaterialMaster.MaterialId
        GrowPatternMaster.GrowPatternId+LevelFrom
        HelpChapterMaster.ChapterId
        HelpMaster.ChapterId+PageNumber
        ItemMaster.ItemId
        JobCommandSkillMaster.JobId+CommandSkillId
        JobMaster.JobId
        JobParameterRankMaster.RankId
        KnownCharacter.Rank
        Letter.Id
        LevelMaster.Rank+Level
        LoginBonus.BonusId+PageNo+Order
        LoginDaysBonus.InARow+Days
        MainQuestMaster.QuestGroupId
        MainQuestMaster.WorldId+AreaId+SymbolNo
        MainQuestWorldMapMaster.WorldId
        ModeSkillMaster.ModeSkillId
        MotionMasters.MotionType
        NaviCharaCampMessageMaster.MessageId
        NewPlayerDeck.Role+Id
        NewPlayerQuest.QuestId+Difficulty
        News.NewsId
        NewsReward.NewsRewardItemSetId+ObjectCategory+ObjectId
        PartCategoryMasters.PartCategory
        QuestBattleBgmSetMaster.QuestBattleBgmSetId
        QuestDetailMaster.QuestId+Difficulty
        QuestGroupMaster.QuestGroupId
        QuestMasterRaw.QuestId+Difficulty
        QuestRoleLimitationMaster.RoleLimitationId
        QuestStageDropMaster.QuestId+Difficulty
        QuestWaveMaster.QuestId+Difficulty+WaveId
        RelatedHelpMaster.RelatedHelpId+ArticleId
        SceneHintMaster.SceneHintSetId+Order
        SceneMaster.SceneName
        StoryQuestMaster.QuestId+Difficulty
        SupportSkillFeatureMaster.SupportSkillTypeId+Seq
        SupportSkillTypeMaster.SupportSkillTypeId
        UserLevelMaster.Level
        VisualEffectAssetMaster.EffectId
        VoiceMaster.VoiceId
        """;

    /// <summary>Numbers that no table explains: voices, what the server draws by itself, and what players can't make yet.</summary>
    private const string Others = """
        NaviCharaCampMessageMaster.VoiceId
        EnemyMaster.VoiceId
        BattleQuestMasterRaw.CpuPlayerSetId
        BattleQuestMasterRaw.QuestStageDropSetId
        AccessoryMaster.RecipeId
        """;

    [Fact]
    public void Every_row_that_a_row_names_exists() => AssertNone(References.Broken(tables, Names));

    [Fact]
    public void Keys_are_unique() => AssertNone(References.Doubled(tables, Identities));

    [Fact]
    public void No_table_and_no_id_is_left_unchecked()
    {
        // Several enemies of one kind can stand in a wave, and gifts can be alike.
        string[] alike = ["QuestWaveEnemyMaster", "NewPlayerGift"];

        AssertNone(References.Tables(tables).Where(table => !alike.Contains(table) && !$"\n{Identities}".Contains($"\n{table}.", StringComparison.Ordinal)).Select(table => $"{table} has no key"));
        AssertNone(References.UncheckedIds(tables, $"{Names}\n{Identities}\n{Others}"));
    }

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
    public void Every_piece_of_music_is_there() => Assert.All(
        Everything().Where(found => found.Column.EndsWith("BgmName", StringComparison.Ordinal) && found.Value is not ""),
        found => Assert.Contains((string)found.Value, Cues("Bgm_Builtin")));

    [Fact]
    public void Everybody_who_speaks_has_a_voice()
    {
        Assert.All(tables.Master.NaviCharaCampMessageMasterResponses, message => Assert.Contains($"nav_{message.VoiceId:000}", Cues("Voice_Builtin")));
        Assert.All(tables.Master.EnemyMasterResponses, enemy => Assert.NotEmpty(Cues($"BattleVoice_{enemy.VoiceId:000000}")));
    }

    [Fact]
    public void Every_page_of_help_has_its_picture() => AssertNone(tables.Master.HelpMasterResponses.Select(page => $"Help/{page.ArticleId}")
        .Where(picture => !File.Exists(Path.Combine(ServerFolder.Content, "resources", picture + ".svg"))));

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

    private static IEnumerable<string> Cues(string sheet) =>
        File.ReadLines(Path.Combine(ServerFolder.Content, "resources", "Sounds", sheet + ".tsv")).Select(line => line.Split('\t')[0]);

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
