/*
 * Lists one editable row for each value of AutoSerifType, and leaves loading and saving of the
 * text to the row's presenter.
 */
using Solvane.Quorin.Areas.Avatar.Presenters;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Avatar.Scenes;

public sealed class AutoSerifEditSceneArgs() : SceneArgsBase(SceneNames.AutoSerifEdit);

/// <summary>What the player's avatar says by itself in battle.</summary>
public sealed class AutoSerifEditScene : CampSceneBase
{
    [Stored]
    private PanelBase listPanel = null!;

    [Stored]
    private AutoSerifEditItemPresenter itemTemplate = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    /// <summary>
    /// The rows come from the enum itself, in order of its values, so a new member gets a row
    /// without any change here.
    /// </summary>
    protected override void InitializeCore() => listPanel.Refill(itemTemplate, Enum.GetValues<AutoSerifType>(), (row, type) => row.Initialize(type, SceneShared));
}
