/*
 * Lists those of the player's characters whose evolution materials include the one in the
 * arguments. The frame presenter calls back with its setting and display, and gets thumbnails
 * built from GetTarget; both of their handlers open the character's details.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryMaterialUsesCharacterListSceneArgs(int materialId) : SolvaneSceneArgsBase(SceneNames.AccessoryMaterialUsesCharacterList)
{
    public int MaterialId => materialId;
}

/// <summary>The player's characters whose next evolution needs a material.</summary>
public sealed class AccessoryMaterialUsesCharacterListScene : CrafterSceneBase
{
    [Stored]
    public CharacterListFramePresenter ListFrame { get; set; } = null!;

    /// <summary>
    /// Characters without evolution materials have null there, which compares as not true and
    /// leaves them out. The result is lazy: each enumeration goes through the player's list again.
    /// </summary>
    public static IEnumerable<Character.Scripts.Character> GetTarget(int materialId) =>
        ApplicationContext.Current.User.CharacterList.All.Where(character => character.EvolutionMaterials?.Any(need => need.MaterialId == materialId) == true);

    /// <summary>
    /// The argument is read when the frame asks for its models, not here, so they follow the
    /// material of the current visit.
    /// </summary>
    protected override void InitializeCore() => ListFrame.Initialize(
        (setting, display) => CharacterThumbnail.GetCharacterListModels(GetTarget(((AccessoryMaterialUsesCharacterListSceneArgs)RawArg!).MaterialId), setting, display, Explain, Explain),
        SceneShared);

    /// <summary>Order, filters and display are never kept.</summary>
    protected override void Fill(Arrival arrival) => ListFrame.Fill(Arrival.Anew);

    private static IObservable<Unit> Explain(CharacterThumbnail tile) => NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(tile.Character));
}
