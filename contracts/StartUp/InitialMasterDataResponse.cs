/*
 * Carries the master tables in one MessagePack reply, the result of GetInitialMasterDataAsync,
 * with a hash beside them in InitialDataWithHash. Integer keys make MessagePack write each object
 * as an array, so a table is found by its key number and not by its property name. Both ends must
 * therefore agree on the numbers, and reusing or shifting one makes a reader take one table for
 * another. The null! initialisers only quiet the compiler: a property stays null until a value is
 * assigned.
 */
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Audio;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.Effect;
using Solvane.Share.Responses.Enemy;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.GuildUnion;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.NaviChara;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Scenario;
using Solvane.Share.Responses.Scene;
using Solvane.Share.Responses.Shop;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.General;

/// <summary>
/// The hash travels beside the tables, so a copy can be identified without comparing rows.
/// GetMasterInitialDataHashAsync returns a string alone, which spares a caller the download of the
/// tables.
/// </summary>
[MessagePackObject]
public class InitialDataWithHash
{
    /// <summary>Version identity of the master data set.</summary>
    [Key(0)]
    public string Hash { get; set; } = null!;

    /// <summary>The master tables.</summary>
    [Key(1)]
    public InitialMasterDataResponse Data { get; set; } = null!;
}

/// <summary>A plain class with a parameterless constructor and 110 public read/write properties.</summary>
[MessagePackObject]
public class InitialMasterDataResponse
{
    /// <summary>
    /// Numbering starts at 1 here, while InitialDataWithHash starts at 0. MessagePack still writes
    /// slot 0, as nil. A row's SceneHintSetId points to the hints in the next table.
    /// </summary>
    [Key(1)]
    public SceneMasterResponse[] SceneMasterResponse { get; set; } = null!;

    /// <summary>
    /// Rows of different hint sets can share this flat array. A reader picks a set by
    /// SceneHintSetId and sorts it by Order; FromDate and ToDate may be null.
    /// </summary>
    [Key(2)]
    public SceneHintMasterResponse[] SceneHintMasterResponse { get; set; } = null!;

    [Key(3)]
    public UserLevelMasterResponse[] UserLevelMasterResponse { get; set; } = null!;

    /// <summary>
    /// Accessory data is spread over keys 4 to 9 as six separate arrays, with recipes at 5 and the
    /// materials they require at 9.
    /// </summary>
    [Key(4)]
    public AccessoryMasterResponse[] AccessoryMasterResponse { get; set; } = null!;

    [Key(5)]
    public AccessoryRecipeMasterResponse[] AccessoryRecipeMasterResponse { get; set; } = null!;

    [Key(6)]
    public AccessoryBaseEffectMasterResponse[] AccessoryBaseEffectMasterResponse { get; set; } = null!;

    [Key(7)]
    public AccessoryExtraEffectMasterResponse[] AccessoryExtraEffectMasterResponse { get; set; } = null!;

    [Key(8)]
    public AccessoryMaterialMasterResponse[] AccessoryMaterialMasterResponse { get; set; } = null!;

    [Key(9)]
    public AccessoryRecipeRequireMaterialMasterResponse[] AccessoryRecipeRequireMaterialMasterResponse { get; set; } = null!;

    [Key(10)]
    public CrafterMasterResponse[] CrafterMasterResponse { get; set; } = null!;

    /// <summary>
    /// The CharacterId of a LoadingPickupCharacterResponse is a character master id, so it refers
    /// to this table.
    /// </summary>
    [Key(11)]
    public CharacterMasterResponse[] CharacterMasterResponse { get; set; } = null!;

    [Key(12)]
    public CharacterRankMasterResponse[] CharacterRankMasterResponse { get; set; } = null!;

    /// <summary>
    /// Command skill data does not sit together: the skills are here, their icon assets at key 19,
    /// timelines at 21 and feature effects at 22.
    /// </summary>
    [Key(13)]
    public CommandSkillMasterResponse[] CommandSkillMasterResponse { get; set; } = null!;

    [Key(14)]
    public CharacterBookRewardMasterResponse[] CharacterBookRewardMasterResponse { get; set; } = null!;

    /// <summary>The character level table and the growth-pattern table.</summary>
    [Key(15)]
    public CharacterGrowMastersResponse CharacterGrowMastersResponse { get; set; } = null!;

    /// <summary>
    /// A plural name is no sign of an array in this class: CharacterMasterResponse above is an
    /// array too. Go by the declared type.
    /// </summary>
    [Key(16)]
    public GrowMaterialMasterResponse[] GrowMaterialMasterResponses { get; set; } = null!;

    [Key(17)]
    public FriendMeterCompletionMasterResponse[] FriendMeterCompletionMasterResponse { get; set; } = null!;

    [Key(18)]
    public FriendMeterRewardMasterResponse[] FriendMeterRewardMasterResponse { get; set; } = null!;

    [Key(19)]
    public CommandSkillIconAssetMasterResponse[] CommandSkillIconAssetMasterResponse { get; set; } = null!;

    /// <summary>
    /// Support skill data is scattered as well: types here, group names at key 28 and features at
    /// 112, with the enemies' support skills at 96.
    /// </summary>
    [Key(20)]
    public SupportSkillTypeMasterResponse[] SupportSkillTypeMasterResponse { get; set; } = null!;

    [Key(21)]
    public CommandSkillTimelineMasterResponse[] CommandSkillTimelineMasterResponse { get; set; } = null!;

    [Key(22)]
    public CommandSkillfeatureEffectMasterResponse[] CommandSkillfeatureEffectMasterResponse { get; set; } = null!;

    [Key(23)]
    public ModeSkillMasterResponse[] ModeSkillMasterResponse { get; set; } = null!;

    /// <summary>
    /// Status effect tables run from key 24 to 27, but their feature effects come much later, at
    /// key 114.
    /// </summary>
    [Key(24)]
    public StatusEffectCategoryMasterResponse[] StatusEffectCategoryMasterResponse { get; set; } = null!;

    [Key(25)]
    public StatusEffectMasterResponse[] StatusEffectMasterResponse { get; set; } = null!;

    [Key(26)]
    public StatusEffectVisualSetMasterResponse[] StatusEffectVisualSetMasterResponse { get; set; } = null!;

    /// <summary>
    /// The property name has one more s than its element type. Names are not sent with integer
    /// keys, so the spelling concerns C# callers only, and a rename has to reach them.
    /// </summary>
    [Key(27)]
    public StatusEffectIconAssetMasterResponse[] StatusEffectIconAsssetMasterResponse { get; set; } = null!;

    [Key(28)]
    public SupportSkillGroupNameMasterResponse[] SupportSkillGroupNameMasterResponse { get; set; } = null!;

    /// <summary>
    /// Spelled differently from its element type, so a text search for the type name finds the type
    /// here but not the uses of the property.
    /// </summary>
    [Key(29)]
    public GuildBattleEntryMasterResponse[] GuildBattleEntryMastekrResponse { get; set; } = null!;

    [Key(30)]
    public AudioAssetMasterResponse[] AudioAssetMasterResponse { get; set; } = null!;

    [Key(31)]
    public VisualEffectAssetMasterResponse[] VisualEffectAssetMasterResponse { get; set; } = null!;

    [Key(32)]
    public CameraEffectAssetMasterResponse[] CameraEffectAssetMasterResponse { get; set; } = null!;

    [Key(33)]
    public EmotionMasterResponse[] EmotionMasterResponses { get; set; } = null!;

    [Key(34)]
    public VoiceMasterResponse[] VoiceMasterResponses { get; set; } = null!;

    /// <summary>Editor-only quest entries.</summary>
    [Key(35)]
    public __ForEditorQuestMasterResponse[] BattleQuestMasterResponses { get; set; } = null!;

    /// <summary>
    /// Story and movie quests have their own row types and arrays, so code that wants quests of
    /// more than one kind has to read several properties.
    /// </summary>
    [Key(36)]
    public StoryQuestMasterResponse[] StoryQuestMasterResponses { get; set; } = null!;

    [Key(37)]
    public MovieQuestMasterResponse[] MovieQuestMasterResponses { get; set; } = null!;

    [Key(38)]
    public QuestGroupMasterResponse[] QuestGroupMasterResponses { get; set; } = null!;

    /// <summary>
    /// Main quest tables are spread out: keys 39 to 41, 44, 47 to 50 and 105.
    /// </summary>
    [Key(39)]
    public MainQuestMasterResponse[] MainQuestMasterResponses { get; set; } = null!;

    [Key(40)]
    public MainQuestRewardTextMasterResponse[] MainQuestRewardTextMasterResponse { get; set; } = null!;

    [Key(41)]
    public MainQuestWorldMapMasterResponse[] MainQuestWorldMapMasterResponses { get; set; } = null!;

    [Key(42)]
    public QuestStageDropMasterResponse[] QuestStageDropMasterResponses { get; set; } = null!;

    [Key(43)]
    public QuestMissionMasterResponse[] QuestMissionMasterResponses { get; set; } = null!;

    /// <summary>
    /// Holds the shared treasure definitions. The player's own treasure data arrives separately, in
    /// UserMainQuestAreaMapTreasureResponse of InitialUserDataResponse.
    /// </summary>
    [Key(44)]
    public MainQuestAreaMapTreasureMasterResponse[] MainQuestAreaTreasureMasterResponses { get; set; } = null!;

    /// <summary>
    /// Ticket definitions only; the player's tickets are in UserQuestTicketResponses of the user
    /// data.
    /// </summary>
    [Key(45)]
    public QuestTicketMasterResponse[] QuestTicketMasterResponses { get; set; } = null!;

    [Key(46)]
    public QuestBattleBgmSetMasterResponse[] QuestBattleBgmSetMasterResponses { get; set; } = null!;

    [Key(47)]
    public MainQuestAreaMapSectionNameResponse[] MainQuestAreaMapSectionNameResponses { get; set; } = null!;

    /// <summary>Base paths of the main-quest world map assets.</summary>
    [Key(48)]
    public MainQuestWorldMapAssetPathResponse QuestWorldMapAssetPathResponse { get; set; } = null!;

    /// <summary>Base paths of the main-quest area map assets.</summary>
    [Key(49)]
    public MainQuestAreaMapAssetPathResponse QuestAreaMapAssetPathResponse { get; set; } = null!;

    /// <summary>
    /// An array again, after the two single asset path objects at keys 48 and 49.
    /// </summary>
    [Key(50)]
    public MainQuestAreaMapSectionBgmMasterResponse[] MainQuestAreaMapSectionBgmMasterResponses { get; set; } = null!;

    /// <summary>
    /// Job tables fill keys 51 to 55; the board seals follow at key 91 and the job command skills
    /// at 102 to 104.
    /// </summary>
    [Key(51)]
    public JobMasterResponse[] JobMasterResponses { get; set; } = null!;

    [Key(52)]
    public JobBoardTypeMasterResponse[] JobBoardTypeMasterResponses { get; set; } = null!;

    [Key(53)]
    public JobBoardNodeMasterResponse[] JobBoardNodeMasterResponses { get; set; } = null!;

    [Key(54)]
    public JobRemovablePartMasterResponse[] JobRemovablePartMasterResponses { get; set; } = null!;

    [Key(55)]
    public JobParameterRankMasterResponse[] JobParameterRankMasterResponse { get; set; } = null!;

    [Key(56)]
    public ArticleMasterResponse[] ArticleMasterResponses { get; set; } = null!;

    [Key(57)]
    public HelpMasterResponse[] HelpMasterResponses { get; set; } = null!;

    [Key(58)]
    public HelpChapterMasterResponse[] HelpChapterMasterResponses { get; set; } = null!;

    [Key(59)]
    public FAQMasterResponse[] FAQMasterResponses { get; set; } = null!;

    [Key(60)]
    public FAQChapterMasterResponse[] FAQChapterMasterResponses { get; set; } = null!;

    /// <summary>
    /// No property has key 61. MessagePack writes nil in that slot, so the gap is harmless, whereas
    /// renumbering to close it would shift the tables that follow.
    /// </summary>
    [Key(62)]
    public EnemyCategoryMasterResponse[] EnemyCategoryMasterResponses { get; set; } = null!;

    [Key(63)]
    public EnemyMasterResponse[] EnemyMasterResponses { get; set; } = null!;

    [Key(64)]
    public GatherMasterResponse[] GatherMasterResponses { get; set; } = null!;

    [Key(65)]
    public GatherCrystalMasterResponse[] GatherCrystalMasterResponses { get; set; } = null!;

    [Key(66)]
    public GatherPreIconMasterResponse[] GatherPreIconMasterResponses { get; set; } = null!;

    [Key(67)]
    public ColosseumRankMasterResponse[] ColosseumRankMasterResponses { get; set; } = null!;

    /// <summary>
    /// Keys 68 to 71 are unassigned, so numbering jumps from 67 to 72. This is also a single
    /// object, not an array like its neighbours: test it for null, not for length.
    /// </summary>
    [Key(72)]
    public AvatarBaseMasterResponse AvatarBaseMasterResponse { get; set; } = null!;

    [Key(73)]
    public AvatarTextureAssetResponse[] AvatarTextureAssetResponses { get; set; } = null!;

    [Key(74)]
    public AvatarPartMasterResponse[] AvatarPartMasterResponses { get; set; } = null!;

    [Key(75)]
    public AvatarColorMasterResponse[] AvatarColorMasterResponses { get; set; } = null!;

    [Key(76)]
    public AvatarPartSlotPatternMasterResponse[] AvatarPartSlotPatternMasterResponses { get; set; } = null!;

    /// <summary>
    /// Keys 77, 78 and 79 share one element type. Exchanging two of these keys would still
    /// deserialize without error, and battles of one kind would get the backgrounds of another.
    /// </summary>
    [Key(77)]
    public BattleBackgroundAssetResponse[] BattleBackgroundAssetResponses { get; set; } = null!;

    [Key(78)]
    public BattleBackgroundAssetResponse[] ColosseumBattleBackgroundAssetResponses { get; set; } = null!;

    [Key(79)]
    public BattleBackgroundAssetResponse[] GuildBattleBackgroundAssetResponses { get; set; } = null!;

    [Key(80)]
    public BattlePositionPatternResponse[] BattlePositionPatternResponses { get; set; } = null!;

    [Key(81)]
    public SystemCommandFeatureEffectMasterResponse[] SystemCommandFeatureEffectMasterResponse { get; set; } = null!;

    /// <summary>
    /// The player's own gacha tickets are in UserGachaTicketResponses of the user data.
    /// </summary>
    [Key(82)]
    public GachaTicketMasterResponse[] GachaTicketMasterResponses { get; set; } = null!;

    [Key(83)]
    public StampMasterResponse[] StampMasterResponses { get; set; } = null!;

    /// <summary>
    /// Only the property name says Shop; the element type is plain SetMasterResponse.
    /// </summary>
    [Key(84)]
    public SetMasterResponse[] ShopSetMasterResponses { get; set; } = null!;

    /// <summary>
    /// Defines the items, while UserItemResponses in the user data holds the player's.
    /// </summary>
    [Key(85)]
    public ItemMasterResponse[] ItemMasterResponses { get; set; } = null!;

    [Key(86)]
    public ScenarioCharacterMasterResponse[] ScenarioCharacterMasterResponses { get; set; } = null!;

    [Key(87)]
    public ScenarioBackgroundMasterResponse[] ScenarioBackgroundMasterResponses { get; set; } = null!;

    [Key(88)]
    public ScenarioEffectMasterResponse[] ScenarioEffectMasterResponses { get; set; } = null!;

    [Key(89)]
    public NaviCharaCampMessageMasterResponse[] NaviCharaCampMessageMasterResponses { get; set; } = null!;

    /// <summary>Guild battle entry and waiting parameters.</summary>
    [Key(90)]
    public GuildBattleParameterMasterResponse GuildBattleParameterMasterResponse { get; set; } = null!;

    [Key(91)]
    public JobBoardSealMasterResponse[] JobBoardSealMasterResponses { get; set; } = null!;

    [Key(92)]
    public GuildUnionRankMasterResponse[] GuildUnionRankMasterResponse { get; set; } = null!;

    /// <summary>
    /// Further quest tables run from here to key 101, apart from the quest block at keys 35 to 50.
    /// Details, waves, wave enemies, CPU players, required items and role limits are each an array
    /// of their own.
    /// </summary>
    [Key(93)]
    public QuestDetailMasterResponse[] QuestDetailMasterResponses { get; set; } = null!;

    [Key(94)]
    public QuestWaveMasterResponse[] QuestWaveMasterResponses { get; set; } = null!;

    [Key(95)]
    public QuestWaveEnemyMasterResponse[] QuestWaveEnemyMasterResponses { get; set; } = null!;

    [Key(96)]
    public EnemySupportSkillMasterResponse[] EnemySupportSkillMasterResponses { get; set; } = null!;

    [Key(97)]
    public QuestCpuPlayerMasterResponse[] QuestCpuPlayerMasterResponses { get; set; } = null!;

    [Key(98)]
    public QuestRequireItemMasterResponse[] QuestRequireItemMasterResponses { get; set; } = null!;

    [Key(99)]
    public QuestRoleLimitationMasterResponse[] QuestRoleLimitationMasterResponses { get; set; } = null!;

    /// <summary>
    /// Not the same as BattleQuestMasterResponses at key 35, whose rows are editor-only entries of
    /// another type. The two names differ by little more than Raw, so check which one a caller
    /// means.
    /// </summary>
    [Key(100)]
    public BattleQuestMasterRawResponse[] BattleQuestMasterRawResponse { get; set; } = null!;

    /// <summary>
    /// Raw appears in the property name but not in the element type, unlike key 100 just above,
    /// where both have it.
    /// </summary>
    [Key(101)]
    public QuestMasterResponse[] QuestMasterRawResponse { get; set; } = null!;

    /// <summary>
    /// Job command skills take three arrays, keys 102 to 104: the skills, their groups and the node
    /// details.
    /// </summary>
    [Key(102)]
    public JobCommandSkillMasterResponse[] JobCommandSkillMasterResponses { get; set; } = null!;

    [Key(103)]
    public JobCommandSkillGroupMasterResponse[] JobCommandSkillGroupMasterResponses { get; set; } = null!;

    [Key(104)]
    public JobCommandSkillNodeDetailMasterResponse[] JobCommandSkillNodeDetailMasterResponses { get; set; } = null!;

    /// <summary>
    /// Shared definitions; the player's side is UserMainQuestTriggerArticleResponses at key 26 of
    /// the user data.
    /// </summary>
    [Key(105)]
    public MainQuestTriggerArticleMasterResponse[] MainQuestTriggerArticleMasterResponses { get; set; } = null!;

    [Key(106)]
    public ReferenceQuestMasterRawResponse[] ReferenceQuestMasterRawResponses { get; set; } = null!;

    /// <summary>
    /// One-time and loop rewards are kept in separate tables, and the user data mirrors the split:
    /// status for this one is at key 27 there, and for the loop rewards at key 28.
    /// </summary>
    [Key(107)]
    public QuestClearOnetimeRewardMasterResponse[] QuestClearOnetimeRewardMasterResponses { get; set; } = null!;

    [Key(108)]
    public QuestClearLoopRewardMasterResponse[] QuestClearLoopRewardMasterResponses { get; set; } = null!;

    [Key(109)]
    public QuestClearRewardItemMasterResponse[] QuestClearRewardItemMasterResponses { get; set; } = null!;

    [Key(110)]
    public ChatBotMasterResponse[] ChatBotMasterResponses { get; set; } = null!;

    [Key(111)]
    public RelatedHelpMasterResponse[] RelatedHelpMasterResponses { get; set; } = null!;

    /// <summary>
    /// Type and property both spell it Reponse, so a search for Response misses them.
    /// </summary>
    [Key(112)]
    public SupportSkillFeatureMasterReponse[] SupportSkillFeatureMasterReponses { get; set; } = null!;

    [Key(113)]
    public CookingMaterialMasterResponse[] CookingMaterialMasterResponse { get; set; } = null!;

    [Key(114)]
    public StatusEffectfeatureEffectMasterResponse[] StatusEffectfeatureEffectMasterResponse { get; set; } = null!;

    /// <summary>
    /// Highest key in use, so the serialized array has 116 slots, 0 to 115. A new table can take
    /// 116: a reader without that key skips the extra slot, and a reader that has the key but gets
    /// a shorter array is left with null.
    /// </summary>
    [Key(115)]
    public PaymentShopBannerMasterResponse[] PaymentShopBannerMasterResponses { get; set; } = null!;
}
