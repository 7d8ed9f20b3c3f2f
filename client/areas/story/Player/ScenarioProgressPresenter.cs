/*
 * Binds the formatted progress to a text element, so that it follows each change until
 * LifetimeDisposables is disposed.
 */
using Solvane.Quorin.Areas.Scenario.Scripts;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

public sealed class ScenarioProgressPresenter : SolvanePresenterBase<ScenarioProgress>
{
    [Stored]
    public TextElement ProgressText { get; set; } = null!;

    public override void Initialize(ScenarioProgress progress, SceneSharedParameters sceneShared) =>
        progress.FormattedText.SubscribeToText(ProgressText).AddTo(LifetimeDisposables);
}
