using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Character;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A character: one of the player's, or as it is before anybody has it.</summary>
public sealed class Character : IViewableCharacterMasterData, IViewableCharacterStatus, ISolvaneObjectUserData<int>
{
    private const int FirstSkillLevel = 10000;

    private readonly CharacterMaster master;

    /// <summary>One that nobody has, at its first level.</summary>
    public Character(CharacterMaster master)
    {
        this.master = master;
        MaxEvolutionCount = CharacterMasterCache.ByCharacterGroupId[master.CharacterGroupId].Max(stage => stage.EvolutionCount);
        CurrentPower = master.BasePower;
        Level = 1;
        RawSkillLevel = FirstSkillLevel;
        SupportSkills = [.. master.SupportSkills.Select(skill => new CharacterSupportSkill(skill, this))];

        var skill = CommandSkillMasterCache.ByCommandSkillId[master.CommandSkillId];
        CommandSkill = new(
            skill.CommandSkillId, CommandSkillType.Normal, CharacterId, new(FirstSkillLevel, MaxRawSkillLevel, null, null), skill.Level1Desc, ignoreRoleBonus: false);
    }

    public Character(int characterId)
        : this(CharacterMasterCache.ByCharacterId[characterId])
    {
    }

    /// <summary>One that a player has, as the server describes it.</summary>
    public Character(CharacterResponse response)
        : this(response.CharacterId)
    {
        Uid = response.Uid;
        Level = response.Level;
        Exp = response.Exp;
        ExpRate = response.ExpRate;
        RawSkillLevel = response.RawSkillLevel;
        SkillAccumulationBonusRate = response.SkillAccumulationBonusRate;
        CurrentPower = response.CurrentPower;
        CommandSkill = new(response.CommandSkill, new(RawSkillLevel, MaxRawSkillLevel, null, null), ignoreRoleBonus: false);
        Created = response.Created;
    }

    /// <summary>The owner; 0 for none.</summary>
    public uint Uid { get; }

    public int CharacterId => master.CharacterId;

    public int CharacterGroupId => master.CharacterGroupId;

    public string Title => master.Title;

    public string Name => master.Name;

    public string IndentName => master.IndentName;

    public string Words => master.Words;

    public string VoiceActorName => master.VoiceActorName;

    public CharacterRank Rank => master.Rank;

    public int GrowPatternId => master.GrowPatternId;

    public int BookId => master.BookId;

    public int Level { get; private set; }

    /// <summary>The way to the next level, 0 to 1; 1 at the highest.</summary>
    public double ExpRate { get; private set; }

    public long Exp { get; private set; }

    public int RawSkillLevel { get; }

    public int SkillAccumulationBonusRate { get; }

    public int EvolutionCount => master.EvolutionCount;

    public int MaxEvolutionCount { get; }

    public IPower CurrentPower { get; set; }

    public int CurrentMaxLevel => master.CurrentMaxLevel;

    public int MaxRawSkillLevel => master.MaxRawSkillLevel;

    public ViewableCommandSkill CommandSkill { get; }

    public CharacterSupportSkill[] SupportSkills { get; }

    SupportSkill[] IViewableCharacterStatus.SupportSkills => SupportSkills;

    public CharacterRoleTypes RoleTypes => master.RoleTypes;

    public DateTime Created { get; }

    public int BreakGrowLevel => master.BreakGrowLevel;

    public int BaseMaxLevel => master.BaseMaxLevel;

    public IPower BasePower => master.BasePower;

    public IPower MaxPower => master.MaxPower;

    /// <summary>What the next evolution takes.</summary>
    public IList<EvolutionMaterialResponse> EvolutionMaterials => master.EvolutionMaterials;

    public float SkillLevel => RawSkillLevel / 10000f;

    public float MaxSkillLevel => MaxRawSkillLevel / 10000f;

    public int Hp => CurrentPower.MaxHp;

    public int Attack => CurrentPower.Attack;

    public int Recovery => CurrentPower.Recovery;

    public int Dexterity => CurrentPower.Dexterity;

    public bool CanEvolution => EvolutionCount < MaxEvolutionCount && Level == CurrentMaxLevel && EvolutionMaterials is { Count: > 0 };

    public AsyncSpriteCache IconLarge => master.IconLarge;

    public AsyncSpriteCache IconMedium => master.IconMedium;

    public AsyncSpriteCache IconSmall => master.IconSmall;

    public int ObjectId => CharacterId;

    public int Key => CharacterGroupId;

    private static CharacterGrowLogics Growth => ApplicationContext.Current.CharacterGrowLogics;

    public void UpdateLevel(int level)
    {
        Level = level;
        Exp = Growth.GetNeedExpByLevel(Rank, level);
        UpdateByLevel();
    }

    /// <summary>At the highest level no experience is kept beyond it.</summary>
    public void UpdateLevelByExp(long exp)
    {
        Level = Growth.GetLevelByExp(Rank, exp, CurrentMaxLevel);
        Exp = Level == CurrentMaxLevel ? Growth.GetNeedExpByLevel(Rank, Level) : exp;
        UpdateByLevel();
    }

    public void AddExp(long addExp) => UpdateLevelByExp(Exp + addExp);

    public long GetNeedExpForCurrentMax() => Growth.GetNeedExpByLevel(Rank, CurrentMaxLevel) - Exp;

    public IPower GetPowerByLevel(int level) =>
        Growth.GetPowerByLevel(GrowPatternId, level, BasePower, MaxPower).Add(CommandSkill.GetSkillLevelBonusPassivePower());

    /// <summary>With what the command skill gives to that role.</summary>
    public IPower GetCurrentPower(RoleType roleType) =>
        roleType == RoleType.None ? CurrentPower : CurrentPower.Add(CommandSkill.GetRoleBonusPassivePower(roleType));

    public bool HasSpecialSkill() => CommandSkill.Master.CommandSkillType == CommandSkillType.Spectacle;

    /// <summary>A copy to try growth on.</summary>
    public Character Clone() => (Character)MemberwiseClone();

    private void UpdateByLevel()
    {
        CurrentPower = GetPowerByLevel(Level);
        ExpRate = Growth.GetExpRate(Rank, Exp, CurrentMaxLevel);
    }
}
