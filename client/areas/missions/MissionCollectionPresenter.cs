/*
 * Builds the list of a mission tab and shares one celebration effect among its rows.
 * SelectTemplate picks the prefab by mission type; OnAfterItemAdd then initializes the row and
 * gives it the effect. A row passes that effect on when its reward is claimed.
 */
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>The missions of a tab, with rows of their own for those of a day and of a week.</summary>
public sealed class MissionCollectionPresenter : SolvaneCollectionPresenterBase<MissionRow>
{
    private EffectController? _clearEffectController;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public MissionRowPresenter MissionRowPrefab { get; set; } = null!;

    [Stored]
    public MissionRowPresenter DailyMissionRowPrefab { get; set; } = null!;

    [Stored]
    public MissionRowPresenter WeeklyMissionRowPrefab { get; set; } = null!;

    /// <summary>Room for what celebrates the last mission of a group.</summary>
    [Stored]
    public UIElement? LastOrderMissionEffectRoot { get; set; }

    /// <summary>
    /// Set this before rows are added. A row is handed the effect when it is added, so one added
    /// earlier holds null and celebrates its last step with the ordinary clear popup.
    /// </summary>
    public SceneObject? LastOrderMissionEffectPrefab { get; set; }

    /// <summary>
    /// Searches the tree below Root on each read, so keep the result when going through it more
    /// than once.
    /// </summary>
    public IEnumerable<MissionRowPresenter> MissionRows => Root.GetComponentsInChildren<MissionRowPresenter>();

    /// <summary>One for all rows; none without a template or room for it.</summary>
    public EffectController? ClearEffectController
    {
        get
        {
            // The copy is made on first use and kept. It is made anew once Alive() gives null for
            // the old one.
            if (_clearEffectController.Alive() is null && LastOrderMissionEffectPrefab is { } template && LastOrderMissionEffectRoot is { } root)
            {
                _clearEffectController = template.Copy(root.Transform).GetComponent<EffectController>()!;
                // The copy stays dark until NormalMissionRow turns it on for the last step of a
                // group.
                _clearEffectController.SceneObject.SetActive(false);
            }

            return _clearEffectController.Alive();
        }
    }

    protected override PanelBase Panel => Root;

    protected override SceneObject SelectTemplate(MissionRow item) => (item.MissionType switch
    {
        MissionType.Normal => MissionRowPrefab,
        MissionType.Daily => DailyMissionRowPrefab,
        MissionType.Weekly => WeeklyMissionRowPrefab,
        var other => throw new ArgumentOutOfRangeException(nameof(item), other, null),
    }).SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, MissionRow model, int index)
    {
        var row = presenter.GetComponent<MissionRowPresenter>()!;
        row.Initialize(model, SceneShared);
        row.SetClearEffectController(ClearEffectController);
    }
}
