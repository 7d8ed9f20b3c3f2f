using System.Collections;
using Solvane.Quorin.Logics.Initial;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>
/// The first scene. It shows who made the game while the game starts up, then launches; whoever returns to it launches again.
/// </summary>
public sealed class InitialScene : SolvaneSceneBase
{
    /// <summary>How long the logos have after the game is set up.</summary>
    internal const float StartSeconds = 4;

    private const float LogoSeconds = 0.5f;
    private const float PublisherLogoSeconds = 3;

    private readonly Launcher launcher = new();
    private bool firstTime = true;

    [Stored]
    public UIElement Logo { get; set; } = null!;

    [Stored]
    public UIElement PublisherLogo { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    protected override bool RequireFetch => false;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (!firstTime)
        {
            Logo.SceneObject.SetActive(false);
        }

        firstTime = false;
        var entered = base.Enter(options);
        return options.IsReturn
            ? entered
            : entered.SelectMany(_ => launcher.LaunchAsync(SceneName));
    }

    protected override void InitializeCore()
    {
    }

    protected override IObservable<Unit> OnApplicationStart()
    {
        Logo.SceneObject.SetActive(true);
        IsActive = true;
        StartRoutine(SwitchLogo());
        return base.OnApplicationStart().Delay(StartSeconds);
    }

    private IEnumerator SwitchLogo()
    {
        yield return Wait.Seconds(LogoSeconds);
        Logo.SceneObject.SetActive(false);
        PublisherLogo.SceneObject.SetActive(true);
        yield return Wait.Seconds(PublisherLogoSeconds);
        PublisherLogo.SceneObject.SetActive(false);
        IsActive = false;
    }
}
