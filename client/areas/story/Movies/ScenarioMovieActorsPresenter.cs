/*
 * Lists the cast of a movie, one row for an entry, with the names written once and the colour
 * followed as it changes.
 */
using Solvane.Quorin.Features.Scenario;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

public sealed class ScenarioMovieActorsPresenter : RowListPresenter<ScenarioActor, ScenarioMovieActorPresenter>;

public sealed class ScenarioMovieActorPresenter : SolvanePresenterBase<ScenarioActor>
{
    [Stored]
    public TextElement CharacterNameText { get; set; } = null!;

    [Stored]
    public TextElement ActorNameText { get; set; } = null!;

    public override void Initialize(ScenarioActor actor, SceneSharedParameters sceneShared)
    {
        (CharacterNameText.Text, ActorNameText.Text) = (actor.CharacterName, actor.ActorName);
        // The current colour arrives on subscribing, so a row made in mid-fade matches the notice
        // at once.
        actor.FontColor.Subscribe(color => CharacterNameText.Source!.Color = ActorNameText.Source!.Color = color).AddTo(LifetimeDisposables);
    }
}
