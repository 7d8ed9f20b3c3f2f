using Solvane.Quorin.Areas.Mission.Scripts;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>The mission that the server recommends, if there is one.</summary>
public sealed class RecommendMissionPresenter : RowListPresenter<MissionRow, MissionRowPresenter>;
