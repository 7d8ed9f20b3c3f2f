/*
 * Loads the cast of a movie from the data asset named after its file and pairs characters with
 * actors by place.
 */
using Solvane.Quorin.Features.Scenario.Data;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Scenario;

/// <summary>A line of a movie's cast.</summary>
public sealed record ScenarioActor(string CharacterName, string ActorName, IReadOnlyReactiveProperty<Color> FontColor)
{
    /// <summary>Nobody, for a movie without a list.</summary>
    public static IObservable<ScenarioActor[]> GetActors(string moviePath, IReadOnlyReactiveProperty<Color> fontColor)
    {
        var name = Path.GetFileNameWithoutExtension(moviePath);
        // Zip stops at the shorter list, so a character without an actor is left out. An asset
        // that loads as null gives an empty array.
        return QuorinDynamicAsset.InBundle<ScenarioMovieData>("data_scenarioactors", $"Assets/ExternalResources/Data/ScenarioActors/{name}.asset")
            .LoadAsync().Select(cast => cast?.Characters.Zip(cast.Actors, (character, actor) => new ScenarioActor(character, actor, fontColor)).ToArray() ?? []);
    }
}
