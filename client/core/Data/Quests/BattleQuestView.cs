/*
 * Combines the stored terms of a battle quest with answers worked out from the other quest, enemy
 * and skill tables. The keyed properties are filled by the copying constructor or by
 * deserialization; the rest are found through Id, the pair of quest and difficulty, when first
 * read. Name, header and first reward come from the base row, while enemy names, pictures and
 * resistances go through the boss found among the quest's wave enemies. Most answers are kept in a
 * field, so QuestId and Difficulty must be final, and the tables registered, before anything is
 * asked.
 */
using System.Globalization;
using MessagePack;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Enemy;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Enemy;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Data.Quest;

/// <summary>
/// A quest that is fought: its own row, and answers from the other quest tables, looked up when somebody first asks.
/// What has a key is kept in the master database.
/// </summary>
public abstract class BattleQuestView
{
    /// <summary>The group of quests whose base row is missing.</summary>
    public const int NoGroup = -1;

    private SolvaneObjectResponse? firstReward;
    private IList<SolvaneObjectResponse>? requireItems;
    private QuorinAssetSourceResponse? topEnemyImage;
    private QuestEnemyElementResistanceResponse[]? elementResistances;
    private QuestEnemyStatusResistanceResponse[]? statusResistances;
    private int[]? warningStatusCategoryIds;
    /// <summary>
    /// Nullable so that a count of 0 is also remembered and not mistaken for one not yet made.
    /// </summary>
    private int? waveCount;

    protected BattleQuestView()
    {
    }

    /// <summary>
    /// Copies the terms value by value, since only the keyed properties are stored and the terms
    /// object itself isn't kept.
    /// </summary>
    protected BattleQuestView(BattleQuestTerms terms, int? warningPower)
    {
        QuestId = terms.QuestId;
        Difficulty = terms.Difficulty;
        RoleLimitationId = terms.RoleLimitationId;
        CpuPlayerSetId = terms.CpuPlayerSetId;
        AppropriateRank = terms.AppropriateRank;
        UseStamina = terms.UseStamina;
        TimeLimit = terms.TimeLimit;
        PlayerExp = terms.PlayerExp;
        Gil = terms.Gil;
        QuestBattleBgmSetId = terms.QuestBattleBgmSetId;
        MaxContinueCount = terms.MaxContinueCount;
        BattleQuestFlags = terms.BattleQuestFlags;
        QuestStageDropSetId = terms.QuestStageDropSetId;
        PlayerPositionPatternId = terms.PlayerPositionPatternId;
        PowerLimit = terms.PowerLimit;
        RecommendedPower = terms.RecommendedPower;
        WarningPower = warningPower;
    }

    /// <summary>
    /// The key numbers are positions in the stored data, so renumbering them makes data saved
    /// before unreadable or puts values in the wrong property.
    /// </summary>
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(2)]
    public int RoleLimitationId { get; set; }

    [Key(3)]
    public int CpuPlayerSetId { get; set; }

    [Key(4)]
    public int AppropriateRank { get; set; }

    [Key(5)]
    public int UseStamina { get; set; }

    [Key(6)]
    public int TimeLimit { get; set; }

    [Key(7)]
    public int PlayerExp { get; set; }

    [Key(8)]
    public int Gil { get; set; }

    [Key(9)]
    public int QuestBattleBgmSetId { get; set; }

    [Key(10)]
    public int MaxContinueCount { get; set; }

    [Key(11)]
    public BattleQuestFlags BattleQuestFlags { get; set; }

    [Key(12)]
    public int QuestStageDropSetId { get; set; }

    [Key(13)]
    public int PlayerPositionPatternId { get; set; }

    [Key(14)]
    public int? PowerLimit { get; set; }

    [Key(15)]
    public int? RecommendedPower { get; set; }

    [Key(16)]
    public int? WarningPower { get; set; }

    public QuestType QuestType => QuestType.Battle;

    public bool IsForceStart => false;

    public string Name => Master.Name;

    public string Header => Master.Header;

    /// <summary>
    /// Unlike Name or QuestNo, which throw without a base row, this falls back to NoGroup, so
    /// quests can be sorted into groups without checking first.
    /// </summary>
    public int QuestGroupId => MasterOrNull?.QuestGroupId ?? NoGroup;

    public int QuestNo => Master.QuestNo;

    public QuestGenre QuestGenre => Master.QuestGenre;

    public string WarningText => Master.WarningText;

    /// <summary>
    /// A category of None means no reward and gives null. Otherwise the object is made once and
    /// shared by its callers, so they shouldn't change it.
    /// </summary>
    public SolvaneObjectResponse? FirstReward => Master.ObjectCategory == ObjectCategory.None
        ? null
        : firstReward ??= new() { ObjectCategory = Master.ObjectCategory, ObjectId = Master.ObjectId, Num = Master.Num };

    /// <summary>
    /// Counts on the numeric order of QuestWaveBattleType: types up to and including Boss count,
    /// those above it don't. Two waves below Boss, one Boss and one above it make 3. A new enum
    /// member placed below Boss would be counted too.
    /// </summary>
    public int WaveCount => waveCount ??= QuestWaveMasterCache.ByQuestIdAndDifficulty[Id].Count(wave => wave.QuestWaveBattleType <= QuestWaveBattleType.Boss);

    /// <summary>The tickets that the quest takes.</summary>
    public IList<SolvaneObjectResponse> RequireItems =>
        requireItems ??= [.. QuestRequireItemMasterCache.ByQuestIdAndDifficulty[Id].Select(row => ToTicket(row.TicketId, row.Num))];

    /// <summary>
    /// A quest without a drop row gives an empty list, not null.
    /// </summary>
    public IReadOnlyList<QuestStageDropItemResponse> DropItems => QuestStageDropMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault(Id)?.Items ?? [];

    public QuestRoleLimitationMasterResponse RoleLimitation => QuestRoleLimitationMasterCache.ByRoleLimitationId[RoleLimitationId];

    public string GroupName => Group.Name;

    public int BackgroundAssetId => Group.BackgroundAssetId;

    public string TopEnemyName => TopEnemy.Name;

    public Elements TopEnemyElement => TopEnemy.Element;

    public QuorinAssetSourceResponse TopEnemyImage => topEnemyImage ??= ToTopEnemyImage(TopEnemy.ImagePath ?? "");

    /// <summary>
    /// The boss's support skills are summed up into one status, and each element's value in it is
    /// turned into the parameter that is shown. The array is kept and shared, so callers must not
    /// write to it.
    /// </summary>
    public QuestEnemyElementResistanceResponse[] ElementResistances => elementResistances ??=
    [
        .. BossStatus.ElementResist!.AsEnumerable().Select(resistance => new QuestEnemyElementResistanceResponse
        {
            Element = resistance.Element,
            Parameter = SupportSkillHelper.GetResistanceParameter(resistance.Value),
        }),
    ];

    public QuestEnemyStatusResistanceResponse[] StatusResistances => statusResistances ??=
    [
        .. BossStatus.StatusEffectResist!.Resists!.Select(resistance => new QuestEnemyStatusResistanceResponse
        {
            StatusEffectCatgoryId = resistance.Key,
            Parameter = SupportSkillHelper.GetResistanceParameter(resistance.Value),
        }),
    ];

    public string AdviceText => Detail?.AdviceText ?? "";

    /// <summary>
    /// The ids are text separated by commas: "3,7" becomes [3, 7]. Missing detail, null or empty
    /// text gives an empty array before any parsing, which matters because splitting empty text
    /// yields one empty piece that int.Parse rejects. An empty piece in the middle, as in "3,,7",
    /// does throw.
    /// </summary>
    public int[] WarningStatusCategoryIds => Detail is { WarningCategoryIds: { Length: > 0 } ids }
        ? warningStatusCategoryIds ??= [.. ids.Split(',').Select(id => int.Parse(id, CultureInfo.InvariantCulture))]
        : [];

    private protected (int QuestId, QuestDifficulty Difficulty) Id => (QuestId, Difficulty);

    private QuestMasterResponse Master => MasterOrNull ?? throw new KeyNotFoundException($"NotFound Key:{Id} ({nameof(QuestMasterResponse)})");

    /// <summary>
    /// A row that was found is kept, but a missing one is looked up again on each call, because
    /// null never fills the field. Detail works the same way.
    /// </summary>
    private QuestMasterResponse? MasterOrNull => field ??= RawQuestMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault(Id);

    private QuestDetailMasterResponse? Detail => field ??= QuestDetailMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault(Id);

    private QuestGroup Group => field ??= QuestGroupMasterCache.ByQuestGroupId[QuestGroupId];

    /// <summary>
    /// Takes the first enemy marked as boss, even if there are more. Without one it throws, and so
    /// do the top enemy's name, element and picture and both resistance lists, which all depend on
    /// it.
    /// </summary>
    private QuestWaveEnemyMasterResponse Boss => field ??= QuestWaveEnemyMasterCache.ByQuestIdAndDifficulty[Id]
        .FirstOrDefault(enemy => enemy.EnemyType == EnemyType.Boss)
        ?? throw new InvalidOperationException($"マスタからBossが見つからない, QuestId:{QuestId} Difficulty:{Difficulty}");

    private EnemyMasterResponse TopEnemy => field ??= EnemyMasterCache.ByEnemyId[Boss.EnemyId];

    /// <summary>
    /// Skills are looked up by enemy and level together, so the same boss can resist differently in
    /// quests where its level differs.
    /// </summary>
    private IStatus BossStatus => field ??= EnemySupportSkillMasterCache.ByEnemyIdAndLevel(Boss.EnemyId, Boss.EnemyLevel)
        .Select(skill => new SupportSkill(skill.SupportSkillType, skill.Rate))
        .AggregatePassiveStatus();

    /// <summary>
    /// The name comes from the ticket table, but the icon follows from the id alone: ticket 12 uses
    /// the file 12.tga and the asset name 12.
    /// </summary>
    private static SolvaneObjectResponse ToTicket(int ticketId, int num) => new()
    {
        ObjectCategory = ObjectCategory.QuestTicket,
        ObjectId = ticketId,
        Num = num,
        Name = QuestTicketMasterCache.ByTicketId[ticketId].Name,
        Icon = new()
        {
            AssetBundleName = "questtickets",
            AssetPath = $"Assets/ExternalResources/Textures/Quest/QuestTickets/{ticketId}.tga",
            AssetName = ticketId.ToString(CultureInfo.InvariantCulture),
        },
    };

    /// <summary>Pictures whose names differ in the last two characters only share a bundle.</summary>
    private static QuorinAssetSourceResponse ToTopEnemyImage(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        // "100312.png" has the name 100312 and goes to the bundle ending in 100300, with 100345
        // beside it. A name shorter than two characters is used whole, since cutting two off would
        // throw. The asset path keeps the full path with its extension.
        return new()
        {
            AssetBundleName = "textures_quest_topenemyimages_" + (name.Length < 2 ? name : name[..^2] + "00"),
            AssetPath = "Assets/ExternalResources/Textures/Quest/TopEnemyImages/" + path,
        };
    }
}
