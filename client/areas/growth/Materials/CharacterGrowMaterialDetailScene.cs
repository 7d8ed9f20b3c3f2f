using Solvane.Quorin.Areas.Character.Presenters.Grow;

namespace Solvane.Quorin.Areas.Character.Scenes;

public sealed class CharacterGrowMaterialDetailSceneArgs(int materialId) : PopupSceneArgsBase(SceneNames.CharacterGrowMaterialDetailScene)
{
    public int MaterialId => materialId;
}

/// <summary>One material for raising characters, whether or not the player has any.</summary>
public sealed class CharacterGrowMaterialDetailScene : ShowingPopupSceneBase<CharacterGrowMaterialDetailSceneArgs>
{
    [Stored]
    public GrowMaterialListElement Element { get; set; } = null!;

    protected override void Fill(CharacterGrowMaterialDetailSceneArgs args) => Element.Initialize(new(new() { MaterialId = args.MaterialId }), SceneShared);
}
