using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A kind of material that the player has. Pressing it chooses pieces.</summary>
public sealed class GrowMaterialUsableElement : GrowMaterialElementBase<CharacterGrowSingleBase>, IPaperTile
{
    private const float PaleAlpha = 0.5f;

    private static readonly Color disabled = new(0.5f, 0.5f, 0.5f);

    [Stored]
    public CanvasGroup Tile { get; set; } = null!;

    [Stored]
    public UIElement AddIcon { get; set; } = null!;

    [Stored]
    public TextElement MaterialNameText { get; set; } = null!;

    public override void Initialize(CharacterGrowSingleBase characterGrow, SceneSharedParameters sceneShared) => BindPresses(characterGrow, sceneShared);

    public void SetMaterial(int id)
    {
        FindMaterial(id);
        this.Show(Model is not null);
        if (Model is not { } material)
        {
            return;
        }

        MaterialNameText.Text = material.Material.Name;
        ShowCount(material.UsableNum);
        CharacterGrow.UpdateAnySelectNum.StartWith(Unit.Default)
            .Subscribe(_ => SetImageEnabled(CharacterGrow.CanSelect(material) && material.UsableNum.Value > 0, CharacterGrow.IsOffered(material)))
            .AddTo(Bindings);
    }

    public void SetImageEnabled(bool isEnabled, bool isOffered)
    {
        (Tile.Alpha, MaterialImage.Image.Color) = isEnabled ? (1, Color.White) : (PaleAlpha, disabled);
        AddIcon.ShowInPlace(isEnabled);
        this.Show(isOffered);
    }

    protected override bool Move(CharacterGrowMaterial material, int count) => CharacterGrow.AddSelectiveNum(material.Id, count, 0);

    protected override void OnPressRefused() => SolvaneAudioPlayer.SE.Play("SE_0012");
}
