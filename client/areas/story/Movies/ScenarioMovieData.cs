namespace Solvane.Quorin.Features.Scenario.Data;

/// <summary>The cast of a movie. Entries at the same place belong together.</summary>
public sealed class ScenarioMovieData : DataAsset
{
    [Stored]
    public string[] Characters { get; set; } = [];

    [Stored]
    public string[] Actors { get; set; } = [];
}
