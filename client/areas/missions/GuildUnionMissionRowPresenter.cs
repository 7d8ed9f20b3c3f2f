/*
 * Builds the list of union missions and draws each row in it. SelectTemplate picks one of three
 * prefabs by the term of the mission, and OnAfterItemAdd then hands the model to the row's
 * presenter and numbers it. Both presenters cast MissionRow to GuildUnionMissionRow, so the list
 * must hold rows of that type, as Mission.UnionMissions does.
 */
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>The missions of a union, numbered. Each length of time has rows of its own.</summary>
public sealed class GuildUnionMissionCollectionPresenter : SolvaneCollectionPresenterBase<MissionRow>
{
    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public GuildUnionMissionRowPresenter GuildUnionMissionRowPrefabS { get; set; } = null!;

    [Stored]
    public GuildUnionMissionRowPresenter GuildUnionMissionRowPrefabM { get; set; } = null!;

    [Stored]
    public GuildUnionMissionRowPresenter GuildUnionMissionRowPrefabL { get; set; } = null!;

    protected override PanelBase Panel => Root;

    /// <summary>
    /// A term without a case throws, so a new one needs a prefab and a case here.
    /// </summary>
    protected override SceneObject SelectTemplate(MissionRow item) => (((GuildUnionMissionRow)item).GuildUnionMissionTermCategory switch
    {
        GuildUnionMissionTermCategory.ShortTerm => GuildUnionMissionRowPrefabS,
        GuildUnionMissionTermCategory.MediumTerm => GuildUnionMissionRowPrefabM,
        GuildUnionMissionTermCategory.LongTerm => GuildUnionMissionRowPrefabL,
        var other => throw new ArgumentOutOfRangeException(nameof(item), other, null),
    }).SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, MissionRow model, int index)
    {
        var row = presenter.GetComponent<GuildUnionMissionRowPresenter>()!;
        row.Initialize(model, SceneShared);
        // The number comes from the place in the list, not from the model, so Initialize cannot
        // set it. Index 0 is shown as 1.
        row.SetMissionShortName(index);
    }
}

/// <summary>A mission that brings points to the union.</summary>
public sealed class GuildUnionMissionRowPresenter : MissionRowPresenterBase
{
    [Stored]
    public TextElement MissionShortName { get; set; } = null!;

    [Stored]
    public TextElement PointText { get; set; } = null!;

    public override void Initialize(MissionRow row, SceneSharedParameters sceneShared)
    {
        base.Initialize(row, sceneShared);
        PointText.Text = $"{((GuildUnionMissionRow)row).GuildUnionPoint}點";
        // The base class leaves the ribbon alone. Here it follows IsNew by itself, whereas
        // MissionRowPresenter also hides it on cleared rows.
        row.IsNew.SubscribeToShow(MissionNewRibbon).AddTo(LifetimeDisposables);
        LimitedTimeText.Source!.Color = row.IsOpened ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Fighter;
        PointText.Source!.Color = row.IsOpened ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark;
    }

    public void SetMissionShortName(int index) => MissionShortName.Text = Term.Mission.GuildUnionMissionTabName.GetTermFormat(index + 1);
}
