/*
 * Opens a popup that explains the icons on accessories; its texts for the crafts are filled once,
 * from the crafter master data, when the scene is set up.
 */
using Solvane.Quorin.Data.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryDetailIconDescriptionSceneArgs() : PopupSceneArgsBase(SceneNames.AccessoryDetailIconDescription);

/// <summary>Explains the marks of accessories.</summary>
public sealed class AccessoryDetailIconDescriptionScene : SolvanePopupSceneBase
{
    [Stored]
    public TextElement Beginner { get; set; } = null!;

    [Stored]
    public TextElement BlackSmith { get; set; } = null!;

    [Stored]
    public TextElement Sewing { get; set; } = null!;

    [Stored]
    public TextElement Craft { get; set; } = null!;

    [Stored]
    public TextElement Alchemy { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    protected override void InitializeCore()
    {
        // Zip pairs by position and GetValues returns the values in ascending order, so the texts
        // must stand in the order of the enum's numbers. Zip also stops at the shorter side: a
        // sixth craft would be left out without an error.
        foreach (var (text, category) in new[] { BlackSmith, Sewing, Craft, Alchemy, Beginner }.Zip(Enum.GetValues<CraftCategory>()))
        {
            text.Text = CrafterMasterCache.ByCraftCategory[(int)category].Name;
        }

        RegisterAsDefaultCancelButton(Close);
    }
}
