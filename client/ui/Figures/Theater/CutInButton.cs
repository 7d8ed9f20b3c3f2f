/*
 * Builds a few random characters and plays a cut-in of one of them at each tap. Taps are listened
 * to only once all the builds have finished, and the characters live until OnDestroyed.
 */
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Features.Spectacle;

/// <summary>Lets one of a few characters, chosen by chance, show off whenever its button is tapped.</summary>
public sealed class CutInButton : ScriptComponent
{
    private SpectacleCharacter[] characters = [];

    [Stored]
    public int CharatcerCount { get; set; } = 1;

    protected override void OnStart()
    {
        // Sorting by random keys shuffles the ids, so no character comes twice; too high a count
        // simply takes them all.
        characters = [.. CharacterMasterCache.ByCharacterId.Keys.OrderBy(static _ => Chance.Value).Take(CharatcerCount).Select(static id => new SpectacleCharacter(id, true))];
        Observable.WhenAll(characters.Select(static character => character.BuildAsync(Layer.Default, SortingLayer.Default, -1, isLocked: false)))
            .SelectMany(_ => SceneObject.GetOrAddComponent<Button>().OnClickAsObservable())
            .SelectMany(_ => SpectacleCutIn.PlayAsync(characters.SampleOne()!))
            .Subscribe()
            .AddTo(this);
    }

    protected override void OnDestroyed() => Array.ForEach(characters, static character => character.Dispose());
}
