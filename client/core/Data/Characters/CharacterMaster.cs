/*
 * Joins a character's row with the row of its rank. Names, powers and materials are forwarded from
 * the character's row, while the level caps come from the rank's row, which RankRow fetches from
 * CharacterRankMasterCache at the first cap that is read. Constructing a character therefore does
 * not need the rank table, but reading a cap does. Of the members here, only the character's row
 * carries a MessagePack key.
 */
using MessagePack;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>One character at one stage of evolution, with the caps of its rank. Everybody shares the instance of the master data.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class CharacterMaster(CharacterMasterResponse response) : IViewableCharacterMasterData, IHasRankObject
{
    [Key(0)]
    private readonly CharacterMasterResponse response = response;

    /// <summary>
    /// Null until RankRow is first read, then kept, so later reads of the caps skip the lookup.
    /// </summary>
    private CharacterRankMasterResponse? rankRow;

    public int CharacterId => response.CharacterId;

    /// <summary>Shared by all stages of the character.</summary>
    public int CharacterGroupId => response.CharacterGroupId;

    /// <summary>0 for the first stage.</summary>
    public int EvolutionCount => response.EvolutionCount;

    public CharacterSex Sex => response.Sex;

    public string Title => response.Title;

    public string Name => response.Name;

    public string IndentName => response.IndentName;

    public string CodeName => response.CodeName;

    public string Words => response.Words;

    public string VoiceActorName => response.VoiceActorName;

    public int BookId => response.BookId;

    public CharacterRank Rank => response.Rank;

    public int CommandSkillId => response.CommandSkillId;

    public SupportSkillMasterResponse[] SupportSkills => response.SupportSkills;

    public CharacterRoleTypes RoleTypes => response.RoleTypes;

    public int GrowPatternId => response.GrowPatternId;

    /// <summary>Where the growth pattern starts.</summary>
    public IPower BasePower => response.BasePower;

    /// <summary>Where it ends.</summary>
    public IPower MaxPower => response.MaxPower;

    public int OverlapSkillGrowLevel => response.OverlapSkillGrowLevel;

    public DateTime? ReleaseDateTime => response.ReleaseDateTime;

    public IList<EvolutionMaterialResponse> EvolutionMaterials => response.EvolutionMaterials;

    public int BaseMaxLevel => RankRow.MaxLevel;

    /// <summary>What each evolution adds to the highest level.</summary>
    public int BreakGrowLevel => RankRow.BreakGrowLevel;

    public int MaxRawSkillLevel => RankRow.MaxRawSkillLevel;

    /// <summary>
    /// The cap at this character's own stage: a base of 60 with 10 per evolution gives 80 at stage
    /// 2. CharacterRankMasterCache.GetMaxLevel answers for other stages.
    /// </summary>
    public int CurrentMaxLevel => BaseMaxLevel + (BreakGrowLevel * EvolutionCount);

    /// <summary>
    /// The f makes this a float division and keeps the fraction: a raw 15000 gives 1.5.
    /// </summary>
    public float MaxSkillLevel => MaxRawSkillLevel / 10000f;

    public AsyncSpriteCache IconLarge => IconResources.GetIconLargeSpriteAsync(response);

    public AsyncSpriteCache IconMedium => IconResources.GetIconMediumSpriteAsync(response);

    public AsyncSpriteCache IconSmall => IconResources.GetIconSmallSpriteAsync(response);

    /// <summary>
    /// Explicit, as the public Rank returns the enum itself.
    /// </summary>
    int IHasRankObject.Rank => (int)Rank;

    private CharacterRankMasterResponse RankRow => rankRow ??= CharacterRankMasterCache.ByRank[Rank];
}
