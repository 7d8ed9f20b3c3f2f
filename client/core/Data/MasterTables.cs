/*
 * Lists the master tables to be registered and settles their order. Groups is built once, when
 * this class is initialized, and that touches the Table fields of the cache classes, so their
 * static fields, including indexes and digests declared beside a table, are set up before the list
 * is handed out. A class may contribute more than one table, as QuestMasterCache,
 * AvatarBaseMasterCache and MainQuestAssetDataCache do. Whoever adds a table has to choose its
 * group and its place there, because both decide which other tables it may read while it is being
 * registered.
 */
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Association;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Battle;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Chat;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Data.Cooking;
using Solvane.Quorin.Data.Effect;
using Solvane.Quorin.Data.Enemy;
using Solvane.Quorin.Data.Gacha;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.GuildBattle;
using Solvane.Quorin.Data.Help;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Data.NaviChara;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Data.Scene;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Data.User;

namespace Solvane.Quorin.Data;

/// <summary>Every master table. The groups are registered at the same time, the tables of a group one after another.</summary>
internal static class MasterTables
{
    /// <summary>
    /// Since the groups run side by side, a table that reads another during registration must stand
    /// in the same group and after it; a place in an earlier group gives no guarantee. That is why
    /// the five quest tables that look things up close the third group: moved up or into another
    /// group, they could meet tables that aren't filled yet. Lookups made later are free of this
    /// rule only once all groups are done. A battle quest, for instance, reads EnemyMasterCache
    /// from the fourth group, so it must not be asked for its top enemy during registration.
    /// </summary>
    public static IReadOnlyList<IReadOnlyList<IMasterTable>> Groups { get; } =
    [
        [
            SceneMasterCache.Table,
            SceneHintMasterCache.Table,
            UserLevelMasterCache.Table,
            AccessoryRecipeMasterCache.Table,
            AccessoryBaseEffectMasterCache.Table,
            AccessoryExtraEffectMasterCache.Table,
            AccessoryMaterialMasterCache.Table,
            AccessoryRecipeRequireMaterialMasterCache.Table,
            AccessoryMasterCache.Table,
            CrafterMasterCache.Table,
            CharacterRankMasterCache.Table,
            CommandSkillMasterCache.Table,
            CharacterBookRewardMasterCache.Table,
            GrowMaterialMasterCache.Table,
            CharacterMasterCache.Table,
        ],
        [
            FriendMeterRewardMasterCache.Table,
            FriendMeterCompletionMasterCache.Table,
            ChatBotMasterCache.Table,
            SupportSkillTypeMasterCache.Table,
            SupportSkillFeatureMasterCache.Table,
            CommandSkillIconAssetMasterCache.Table,
            CommandSkillTimelineMasterCache.Table,
            CommandSkillfeatureEffectMasterCache.Table,
            ModeSkillMasterCache.Table,
            StatusEffectCategoryMasterCache.Table,
            StatusEffectMasterCache.Table,
            StatusEffectVisualSetMasterCache.Table,
            StatusEffectIconAssetMasterCache.Table,
            StatusEffectFeatureEffectMasterCache.Table,
            SupportSkillGroupNameMasterCache.Table,
        ],
        [
            GuildBattleEntryMasterCache.Table,
            GatherMasterCache.Table,
            GatherCrystalMasterCache.Table,
            GatherPreIconMasterCache.Table,
            AudioAssetMasterCache.Table,
            VisualEffectAssetMasterCache.Table,
            CameraEffectAssetMasterCache.Table,
            EmotionMasterCache.Table,
            VoiceMasterCache.Table,
            RawQuestMasterCache.Table,
            QuestDetailMasterCache.Table,
            QuestWaveMasterCache.Table,
            QuestWaveEnemyMasterCache.Table,
            EnemySupportSkillMasterCache.Table,
            QuestCpuPlayerMasterCache.Table,
            QuestRequireItemMasterCache.Table,
            QuestRoleLimitationMasterCache.Table,
            BattleQuestMasterCache.Table,
            ReferenceQuestMasterCache.Table,
            MainQuestMasterCache.Table,
            MainQuestRewardTextMasterCache.Table,
            MainQuestWorldMapMasterCache.Table,
            MainQuestTriggerArticleMasterCache.Table,
            QuestStageDropMasterCache.Table,
            QuestMissionMasterCache.Table,
            MainQuestAreaMapTreasureMasterCache.Table,
            QuestTicketMasterCache.Table,
            QuestBattleBgmSetMasterCache.Table,
            MainQuestAreaMapSectionNameMasterCache.Table,
            MainQuestAssetDataCache.WorldMapTable,
            MainQuestAssetDataCache.AreaMapTable,
            MainQuestAreaMapSectionBgmMasterCache.Table,
            QuestClearOnetimeRewardMasterCache.Table,
            QuestClearLoopRewardMasterCache.Table,
            QuestClearRewardItemMasterCache.Table,

            // These look into the tables before them.
            QuestMasterCache.BattleTable,
            QuestMasterCache.StoryTable,
            QuestMasterCache.MovieTable,
            QuestMasterCache.ReferenceTable,
            QuestGroupMasterCache.Table,
        ],
        [
            JobParameterRankMasterCache.Table,
            JobBoardNodeMasterCache.Table,
            JobMasterCache.Table,
            JobBoardTypeMasterCache.Table,
            JobBoardSealMasterCache.Table,
            JobRemovablePartMasterCache.Table,
            JobCommandSkillMasterCache.Table,
            JobCommandSkillGroupMasterCache.Table,
            JobCommandSkillNodeDetailMasterCache.Table,
            ArticleMasterCache.Table,
            HelpMasterCache.Table,
            HelpChapterMasterCache.Table,
            FAQMasterCache.Table,
            FAQChapterMasterCache.Table,
            RelatedHelpMasterCache.Table,
            EnemyCategoryMasterCache.Table,
            EnemyMasterCache.Table,
            AvatarBaseMasterCache.BaseTable,
            AvatarBaseMasterCache.MotionTable,
            AvatarBaseMasterCache.PartCategoryTable,
            AvatarTextureAssetCache.Table,
            AvatarPartMasterCache.Table,
            AvatarColorMasterCache.Table,
            AvatarPartSlotPatternMasterCache.Table,
            BattleBackgroundAssetMasterCache.Table,
            ColosseumBattleBackgroundAssetMasterCache.Table,
            GuildBattleBackgroundAssetMasterCache.Table,
            BattlePositionPatternMasterCache.Table,
            SystemCommandFeatureEffectMasterCache.Table,
            ColosseumRankMasterCache.Table,
            GachaTicketMasterCache.Table,
            StampMasterCache.Table,
            SetMasterCache.Table,
            ItemMasterCache.Table,
            PaymentShopBannerMasterCache.Table,
            ScenarioBackgroundMasterCache.Table,
            ScenarioCharacterMasterCache.Table,
            ScenarioEffectMasterCache.Table,
            NaviCharaCampMessageMasterCache.Table,
            GuildBattleParameterMasterCache.Table,
            GuildUnionRankMasterCache.Table,
            CookingMaterialMasterCache.Table,
        ],
    ];
}
