using Solvane.Share.Responses.PanelMission;

namespace Solvane.Quorin.Areas.PanelMission.Scripts;

/// <summary>A board of missions that cover a picture.</summary>
public sealed class PanelMission
{
    private readonly ReactiveProperty<PanelMissionResponse> _panelMissionResponse = new();

    public IObservable<Sprite?> HeaderBanner => _panelMissionResponse.Select(static board => board.HeaderBanner.LoadSpriteAsync()).Switch();

    /// <summary>The picture below the missions.</summary>
    public IObservable<Sprite?> Panel => _panelMissionResponse.Select(static board => board.Base.LoadSpriteAsync()).Switch();

    /// <summary>The missions by their numbers, anew with each answer of the server.</summary>
    public ReactiveProperty<Dictionary<int, PanelMissionDetail>> PanelMissionDetails { get; } = new([]);

    public IObservable<Unit> LoadMission() => new SolvaneClient().PanelMission.GetCurrentPanelMissionAsync().Do(board =>
    {
        _panelMissionResponse.Value = board;
        PanelMissionDetails.Value = board.PanelMissionDetails.ToDictionary(static detail => detail.Number, detail => new PanelMissionDetail(board.PanelMissionId, detail));
    }).ToUnit();
}
