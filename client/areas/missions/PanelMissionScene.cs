using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.PanelMission.Presenters;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Quorin.Areas.PanelMission.Scenes;

public sealed class PanelMissionSceneArgs() : SceneArgsBase(SceneNames.PanelMission);

/// <summary>Nine missions that cover a picture. Each one that is paid shows its part of it.</summary>
public sealed class PanelMissionScene : MenuPageSceneBase
{
    private readonly ReactiveProperty<PanelMissionResponse> board = new();

    [Stored]
    public DynamicImage HeaderBannerImage { get; set; } = null!;

    [Stored]
    public DynamicImage PanelImage { get; set; } = null!;

    [Stored]
    public PanelBase Cells { get; set; } = null!;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync().SelectMany(_ => LoadMission());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        base.AdaptAsync(stayVisible, options).SelectMany(_ => stayVisible || options.HasFlag(NavigationOptions.Popup) ? Observable.ReturnUnit() : LoadMission());

    protected override void InitializeCore()
    {
        HeaderBannerImage.Bind(board.Select(static reply => reply.HeaderBanner.LoadSpriteAsync()).Switch()).AddTo(LifetimeDisposables);
        PanelImage.Bind(board.Select(static reply => reply.Base.LoadSpriteAsync()).Switch()).AddTo(LifetimeDisposables);
        foreach (var (index, cell) in Cells.GetComponentsInChildren<PanelDetailPresenter>(true).Index())
        {
            cell.Initialize(GetDetail(index + 1), SceneShared);
            board.Skip(1).Subscribe(_ => cell.ReplaceModel(GetDetail(index + 1))).AddTo(LifetimeDisposables);
        }
    }

    private PanelMissionDetail GetDetail(int number) => new(board.Value.PanelMissionId, board.Value.PanelMissionDetails.Single(detail => detail.Number == number));

    private IObservable<Unit> LoadMission() => new SolvaneClient().PanelMission.GetCurrentPanelMissionAsync().Do(board.SetValueAndForceNotify).ToUnit();
}
