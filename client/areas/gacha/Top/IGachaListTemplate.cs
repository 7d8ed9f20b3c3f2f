namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

public enum GachaListTemplateType
{
    GachaInfo = 1,
    PickupCharacter = 2,
    RareCharacterPromptReport = 3,
    ImportantPoints = 4,
}

/// <summary>An entry of the list on the gacha top.</summary>
public interface IGachaListTemplate : IDisposable
{
    GachaListTemplateType GachaListTemplateType { get; }
}
