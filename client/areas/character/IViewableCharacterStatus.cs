using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;

/// <summary>How strong a character is, or would be.</summary>
public interface IViewableCharacterStatus
{
    int CharacterId { get; }

    int Level { get; }

    int CurrentMaxLevel { get; }

    IPower CurrentPower { get; }

    ViewableCommandSkill CommandSkill { get; }

    SupportSkill[] SupportSkills { get; }
}
