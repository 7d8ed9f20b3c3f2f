using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaCharacterDetailSceneArgs : SolvaneSceneArgsBase
{
    private GachaCharacterDetailSceneArgs(CharacterMaster characterMaster, IViewableCharacterStatus status)
        : base(SceneNames.GachaCharacterDetail) => (CharacterMaster, Status) = (characterMaster, status);

    public CharacterMaster CharacterMaster { get; }

    public IViewableCharacterStatus Status { get; }

    /// <summary>The character is shown at their best, not as the player has them.</summary>
    public bool IsBook => Status is CharacterBookMaxStatus;

    public bool CanViewAfterEvolutionCharacter { get; private init; }

    /// <summary>With it, leaving the screen ends a draw.</summary>
    public GachaAdditionalResults? GachaAdditionalResult { get; private init; }

    public static GachaCharacterDetailSceneArgs CreateMaxStatusCharacter(int characterId, bool canViewAfterEvolutionCharacter)
    {
        var master = CharacterMasterCache.ByCharacterId[characterId];
        return new(master, new CharacterBookMaxStatus(master)) { CanViewAfterEvolutionCharacter = canViewAfterEvolutionCharacter };
    }

    /// <summary>The player's own may be of a later stage than the one drawn.</summary>
    public static GachaCharacterDetailSceneArgs CreateOwnCharacterStatus(int characterId, GachaAdditionalResults? gachaAdditionalResult)
    {
        var drawn = CharacterMasterCache.ByCharacterId[characterId];
        var character = ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(drawn.CharacterGroupId) ?? new(drawn);
        return new(CharacterMasterCache.ByCharacterId[character.CharacterId], character) { GachaAdditionalResult = gachaAdditionalResult };
    }

    /// <summary>For pictures that make no sound by themselves.</summary>
    public IObservable<Unit> OpenByTap()
    {
        SolvaneAudioPlayer.SE.Play("SE_0000");
        return NavigationService.Current.NavigateAsync(this);
    }
}
