using Solvane.Share.Responses.PanelMission;

namespace Solvane.Server;

/// <summary>Boards of nine missions, one after the other.</summary>
internal sealed class MissionBoards(Session session, MissionTables tables, Deeds deeds, Possessions possessions, Hooks hooks) : IAnswers<IPanelMission>
{
    private MissionLog Log => session.Player.Missions;

    private MissionBoardRow Board => tables.MissionBoard.Single(board => board.Id == Log.BoardId);

    private IEnumerable<MissionCellRow> Cells => tables.MissionCell.Where(cell => cell.Board == Log.BoardId);

    private bool IsComplete => Cells.All(cell => Log.PaidCells.Contains(cell.Id));

    /// <summary>The next board comes only here, so that a finished one stays in view while the player looks at it.</summary>
    public HomePanelMissionResponse GetHomePanelMissionAsync()
    {
        if (IsComplete && tables.MissionBoard.Any(board => board.Id == Log.BoardId + 1))
        {
            Log.BoardId++;
        }

        return hooks.Fill(session.Player, new HomePanelMissionResponse
        {
            HasCurrentPanelMission = !IsComplete,
            AchievedCount = Cells.Count(cell => StatusOf(cell) == MissionStatus.Achieved),
            IsTrainingBattleComplete = true,
        });
    }

    public PanelMissionResponse GetCurrentPanelMissionAsync() => new()
    {
        PanelMissionId = Board.Id,
        HeaderBanner = Board.Banner,
        Base = Board.Picture,
        PanelMissionDetails =
        [
            .. Cells.Select(cell => new PanelMissionDetailResponse
            {
                Number = cell.Number,
                Status = StatusOf(cell),
                PanelDetailImage = cell.Icon,
                ConductingWire = cell.Wire,
                MissionReward = cell.Reward.ToRecord(),
                MissionDesc = Describe(cell),
            }),
        ],
    };

    public PanelMissionOpenResultResponse OpenPanelMissionRewardAsync(int panelMissionId, int number)
    {
        var cell = Cells.FirstOrDefault(cell => (cell.Board, cell.Number) == (panelMissionId, number) && StatusOf(cell) == MissionStatus.Achieved)
            ?? throw Refusal.Because("這一格還沒完成，或是報酬已經領過了。");
        Log.PaidCells.Add(cell.Id);
        return new() { PanelMissionNormalRewards = [Pay(cell.Reward)], PanelMissionCompleteRewards = IsComplete ? [Pay(Board.Reward)] : [] };
    }

    /// <summary>The board has no gauges, so the sentence says how far the player is.</summary>
    private string Describe(MissionCellRow cell) => StatusOf(cell) == MissionStatus.NotAchieved
        ? cell.Desc.Replace($"{cell.Target}", $"{deeds.Count(session.Player, cell.Deed)}/{cell.Target}", StringComparison.Ordinal)
        : cell.Desc;

    private MissionStatus StatusOf(MissionCellRow cell) => Log.PaidCells.Contains(cell.Id) ? MissionStatus.Opened
        : deeds.Count(session.Player, cell.Deed) >= cell.Target ? MissionStatus.Achieved
        : MissionStatus.NotAchieved;

    private PanelMissionRewardItemResponse Pay(Reward reward)
    {
        var receipt = possessions.Give(session.Player, reward);
        return new()
        {
            OpenedObjects = receipt.Objects,
            MaxHasNumOverCount = receipt.Overflow.Count,
            SolvaneUserData = possessions.Of(session.Player),
            ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
            CharacterGetResults = [.. receipt.Characters],
        };
    }
}
