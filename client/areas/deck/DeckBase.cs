using Solvane.Quorin.Data.Job;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Deck.Scripts;

using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>A party for one role: characters by position, a job and accessories, and what they come to together.</summary>
public abstract class DeckBase : DisposableLogicBase
{
    public RoleType RoleType { get; protected set; }

    /// <summary>0 for a recommended deck.</summary>
    public int DeckId { get; protected set; }

    public Job Job { get; protected set; } = null!;

    /// <summary>All that the deck's owner has. The boards of others may serve the deck's job too.</summary>
    public abstract IEnumerable<Job> Jobs { get; }

    public string Name { get; protected set; } = "";

    /// <summary>Positions without a character hold none.</summary>
    public ReactiveDictionary<int, Character?> DeckCharacters { get; protected set; } = new();

    public ReactiveCollection<DeckAccessory> DeckAccessories { get; protected set; } = [];

    public int TotalHp { get; private set; }

    public int TotalAtk { get; private set; }

    public int TotalRec { get; private set; }

    public int TotalDex { get; private set; }

    public int TotalResistFire { get; private set; }

    public int TotalResistThunder { get; private set; }

    public int TotalResistWater { get; private set; }

    public int TotalResistDark { get; private set; }

    public int TotalResistLight { get; private set; }

    /// <summary>The power of the deck in one number.</summary>
    public int TotalParameter { get; private set; }

    public bool IsRecommendDeck => DeckId == 0;

    /// <summary>Luck in sub-slots counts in part.</summary>
    public int TotalLuckNum
    {
        get
        {
            var luck = DeckAccessories.ToLookup(slot => slot.SubSlotNo > 0, slot => slot.Accessory?.Luck ?? 0);
            return luck[false].Sum() + (int)Math.Ceiling(luck[true].Sum() * (long)ApplicationContext.Current.User.DeckManager.DeckAccesorySubSlotLuckNumRate / 10000.0);
        }
    }

    public IStatus GetStatus() => GetStatusCore(GetCharactersPower(true));

    public IPower GetCharactersPower(bool isCalculationRoleBonus) => DeckCharacters.Values
        .OfType<Character>()
        .Select(character => character.GetCurrentPower(isCalculationRoleBonus ? RoleType : RoleType.None))
        .Sum();

    /// <summary>What characters of that power, the support skills and the job come to.</summary>
    public IStatus GetStatusCore(IPower charactersPower)
    {
        var status = BattleConstants.PlayerDefault.Add(charactersPower).Add(GetSupportSkillStatus());
        return status.Add(((IPower)status).Mul(JobMasterCache.ByJobId[Job.JobId].ToParameterRankRatePower()));
    }

    public IStatus GetSupportSkillStatus() => GetSupportSkills()
        .AggregatenBySkillTypeId()
        .SelectMany(skill => new IStatus[] { skill.GetPassiveStatus(), skill.GetResistByRate() })
        .Sum();

    public IEnumerable<ISupportSkill> GetSupportSkills() => [.. GetCharacterSupportSkills(), .. GetAccessorySupportSkills(), .. GetJobBoardSupportSkills()];

    public IEnumerable<CharacterSupportSkill> GetCharacterSupportSkills() => DeckCharacters.Values.OfType<Character>().SelectMany(character => character.SupportSkills);

    public IEnumerable<DeckAccessorySupportSkill> GetAccessorySupportSkills() => DeckAccessories.SelectMany(slot => slot.DeckAccessorySupportSkills);

    public IEnumerable<JobBoardSupportSkill> GetJobBoardSupportSkills() => Job.GetSupportSkills(Jobs, includeNotActivated: false);

    public virtual void UpdateParameters()
    {
        var status = GetStatus();
        TotalHp = status.MaxHp;
        TotalAtk = status.Attack;
        TotalRec = status.Recovery;
        TotalDex = status.Dexterity;
        TotalParameter = status.TotalPower();

        var resist = status.ElementResist!;
        TotalResistFire = resist.Fire;
        TotalResistThunder = resist.Thunder;
        TotalResistWater = resist.Water;
        TotalResistDark = resist.Dark;
        TotalResistLight = resist.Light;
    }
}
