using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A character as a tile of a list or a deck: how it is marked there, and what pressing it does.</summary>
/// <param name="displaySwitchType">A screen gives the same one to all its tiles.</param>
public sealed partial class CharacterThumbnail(
    Character character, IReactiveProperty<CharacterDisplaySwitchType>? displaySwitchType = null, CharacterSortSetting? sortSetting = null)
    : DisposableLogicBase, ISortableCharacter
{
    public Character Character { get; set; } = character;

    /// <summary>A free position of a deck, of whose character nothing may be asked.</summary>
    public bool IsEmpty => Character is null;

    public IReactiveProperty<CharacterDisplaySwitchType> DisplaySwitchType { get; set; } =
        displaySwitchType ?? new ReactiveProperty<CharacterDisplaySwitchType>(CharacterDisplaySwitchType.Character);

    public CharacterSortSetting? SortSetting { get; set; } = sortSetting;

    /// <summary>0 for one who isn't in the deck.</summary>
    public ReactiveProperty<int> DeckPosition { get; } = new(0);

    public bool IsOtherDeckIn { get; set; }

    /// <summary>The tile stands for taking its character out of the deck.</summary>
    public bool IsRemove { get; set; }

    public Func<CharacterThumbnail, IObservable<Unit>>? OnClickEvent { get; set; }

    public Func<CharacterThumbnail, IObservable<Unit>>? LongTapEvent { get; set; }

    public ReactiveProperty<CharacterThumbnailShadowType> ShadowType { get; } = new(CharacterThumbnailShadowType.None);

    public bool CanDeckEdit { get; set; }

    public bool IsScreenShot { get; set; }

    public CharacterThumbnailSize ThumbnailSize { get; set; }

    public ReactiveProperty<bool> IsSelected { get; } = new(false);

    public bool IsImpossibleSelect { get; set; }

    public ReactiveProperty<DeckCharacterEditModeType> EditModeType { get; } = new(DeckCharacterEditModeType.None);

    public ReactiveProperty<CharacterSelectImproperIconType> SelectImproperIconType { get; } = new(CharacterSelectImproperIconType.None);

    /// <summary>The role whose bonuses count for the skill's numbers.</summary>
    public RoleType CurrentRoleType { get; set; }

    /// <summary>The character's skill, which takes this tile's size.</summary>
    public ViewableCommandSkill CommandSkill
    {
        get
        {
            Character.CommandSkill.ThumbnailSize = ThumbnailSize.ToSkillSize();
            return Character.CommandSkill;
        }
    }

    public int CostWithRoleBonus => CommandSkill.GetCostWithRoleBonus(CurrentRoleType);

    public int WaitTimeWithRoleBonus => CommandSkill.GetWaitTimeWithRoleBonus(CurrentRoleType);

    public int RecastTimeWithRoleBonus => CommandSkill.GetRecastTimeWithRoleBonus(CurrentRoleType);

    public int BookId => Character.BookId;

    public int CharacterId => Character.CharacterId;

    public CharacterRoleTypes RoleTypes => Character.RoleTypes;

    public Elements Elements => Character.CommandSkill.Master.Element;

    public CharacterRank Rank => Character.Rank;

    public int Level => Character.Level;

    public float SkillLevel => Character.SkillLevel;

    public int TotalPower => Character.CurrentPower.TotalPower();

    public int Hp => Character.Hp;

    public int Attack => Character.Attack;

    public int Recovery => Character.Recovery;

    public int Dexterity => Character.Dexterity;

    public DateTime GotLatest => Character.Created;

    public bool CanEvolution => Character.CanEvolution;

    public CommandSkillCategory SkillCategory => Character.CommandSkill.Master.CommandSkillCategory;

    public int SkillWait => WaitTimeWithRoleBonus;

    public int SkillCost => CostWithRoleBonus;

    int ISortableCharacter.ShadowType => (int)ShadowType.Value;
}
