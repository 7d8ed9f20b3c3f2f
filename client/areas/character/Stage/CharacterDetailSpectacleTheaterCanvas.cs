using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The stage's place on a screen: behind its panels, or large before them.</summary>
public sealed class CharacterDetailSpectacleTheaterCanvas(int backOrderInLayer, int frontOrderInLayer) : DisposableLogicBase
{
    private readonly ReactiveProperty<CharacterMaster> characterMaster = new(Observable.Never<CharacterMaster>());
    private readonly ReactiveProperty<bool> isFront = new(false);

    /// <summary>For screens whose panels have the order 350.</summary>
    public CharacterDetailSpectacleTheaterCanvas()
        : this(349, 1052)
    {
    }

    /// <summary>None until the first one is shown.</summary>
    public IReadOnlyReactiveProperty<CharacterMaster> CharacterMaster => characterMaster;

    public IReadOnlyReactiveProperty<bool> IsFront => isFront;

    public int BackOrderInLayer => backOrderInLayer;

    public int FrontOrderInLayer => frontOrderInLayer;

    /// <summary>Whether the music gives way to the character's voice.</summary>
    public bool IsDucking { get; set; }

    /// <summary>Shows a character, behind the panels.</summary>
    public void Reset(int id) => (characterMaster.Value, isFront.Value) = (CharacterMasterCache.ByCharacterId[id], false);

    /// <summary>Shows another stage of the same character, whose figure must have been built.</summary>
    public IObservable<Unit> UpdateEvolutionedAsync(int evolutionCount)
    {
        characterMaster.Value = CharacterMasterCache.ByCharacterGroupIdAndEvolutionCount[(characterMaster.Value.CharacterGroupId, evolutionCount)];
        return SpectacleTheater.Current.SwapCharacterAsync(characterMaster.Value.CharacterId);
    }

    public IObservable<Unit> MoveFrontOrBackAsync(bool toFront)
    {
        isFront.Value = toFront;
        return Observable.ReturnUnit();
    }
}
