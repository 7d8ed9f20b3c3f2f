using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.PanelMission.Presenters;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.PanelMission.Scenes;

public sealed class PanelMissionSceneArgs() : SceneArgsBase(SceneNames.PanelMission);

/// <summary>Nine missions that cover a picture. Each one that is paid shows its part of it.</summary>
public sealed class PanelMissionScene : MenuPageSceneBase
{
    private readonly Scripts.PanelMission model = new();

    [Stored]
    public DynamicImage HeaderBannerImage { get; set; } = null!;

    [Stored]
    public DynamicImage PanelImage { get; set; } = null!;

    [Stored]
    public PanelBase Cells { get; set; } = null!;

    protected override void InitializeCore()
    {
        HeaderBannerImage.Bind(model.HeaderBanner).AddTo(LifetimeDisposables);
        PanelImage.Bind(model.Panel).AddTo(LifetimeDisposables);
        foreach (var (index, cell) in Cells.GetComponentsInChildren<PanelDetailPresenter>(true).Index())
        {
            cell.Initialize(model.PanelMissionDetails.Value[index + 1], SceneShared);
            model.PanelMissionDetails.Skip(1).Subscribe(details => cell.ReplaceModel(details[index + 1])).AddTo(LifetimeDisposables);
        }
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => model.LoadMission();
}
