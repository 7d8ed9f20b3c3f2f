using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>A character's picture in the frame of its rank.</summary>
public sealed class CharacterFacePresenter : ScriptComponent
{
    [Stored]
    public DynamicImage Icon { get; set; } = null!;

    [Stored]
    public ImageElement Frame { get; set; } = null!;

    [Stored]
    public UIElement EvolvedMark { get; set; } = null!;

    [Stored]
    public CharacterRaritySpriteSelector RaritySpriteSelector { get; set; } = null!;

    /// <summary>The normal size takes the medium picture, the smaller ones the small picture.</summary>
    [Stored]
    public CharacterThumbnailSize Size { get; set; }

    public void SetCharacter(int characterId)
    {
        var master = CharacterMasterCache.ByCharacterId[characterId];
        Icon.Bind(Size == CharacterThumbnailSize.Normal ? master.IconMedium : master.IconSmall);
        Frame.Sprite = RaritySpriteSelector.GetFrameSprite(master.Rank);
        EvolvedMark.Show(master.EvolutionCount > 0);
    }
}
