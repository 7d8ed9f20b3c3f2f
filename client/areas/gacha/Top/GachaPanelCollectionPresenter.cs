using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

/// <summary>The list of the gacha top, whose entries are of four kinds.</summary>
public sealed class GachaPanelCollectionPresenter : SolvaneCollectionPresenterBase<IGachaListTemplate>
{
    [Stored]
    public GachaPanelPresenter GahaPanelPrefab { get; set; } = null!;

    [Stored]
    public PickupCharacterListPresenter PickupCharacterlPrefab { get; set; } = null!;

    [Stored]
    public RareCharacterPromptReportPresenter RareCharacterPromptReportPrefab { get; set; } = null!;

    [Stored]
    public NoticeCollectionPresenter GachaTopNoticesPrefab { get; set; } = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    /// <summary>The first panel of the list.</summary>
    public GachaPanelPresenter? TutorialGachaPanelPresenter { get; private set; }

    protected override PanelBase Panel => Root;

    protected override SceneObject SelectTemplate(IGachaListTemplate item) => item.GachaListTemplateType switch
    {
        GachaListTemplateType.GachaInfo => GahaPanelPrefab.SceneObject,
        GachaListTemplateType.PickupCharacter => PickupCharacterlPrefab.SceneObject,
        GachaListTemplateType.RareCharacterPromptReport => RareCharacterPromptReportPrefab.SceneObject,
        GachaListTemplateType.ImportantPoints => GachaTopNoticesPrefab.SceneObject,
        var type => throw new ArgumentOutOfRangeException(nameof(item), type, null),
    };

    protected override void OnAfterItemAdd(SceneObject presenter, IGachaListTemplate model, int index)
    {
        switch (model)
        {
            case GachaPanel panel:
                var view = presenter.GetComponent<GachaPanelPresenter>()!;
                view.Initialize(panel, SceneShared);
                TutorialGachaPanelPresenter = index == 0 ? view : TutorialGachaPanelPresenter;
                break;
            case PickupCharacterList pickups:
                presenter.GetComponent<PickupCharacterListPresenter>()!.Initialize(pickups, SceneShared);
                break;
            case RareCharacterPromptReport reports:
                presenter.GetComponent<RareCharacterPromptReportPresenter>()!.Initialize(reports, SceneShared);
                break;
            case GachaTopNotices notices:
                presenter.GetComponent<NoticeCollectionPresenter>()!.Initialize(notices.Notices, SceneShared);
                break;
        }
    }
}
