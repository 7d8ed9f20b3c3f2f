/*
 * Shows the title menu and ties each button to an action of the TitleWithMenu model. Enter stops
 * the music and takes away the loading cover, and OnStay runs the same path when the title is
 * asked for while it is already showing.
 */
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>The title of a known player, to which failures lead back.</summary>
public sealed class TitleWithMenuScene : SolvaneSceneBase
{
    private readonly TitleWithMenu model = new();

    [Stored]
    public Button StartButton { get; set; } = null!;

    [Stored]
    public Button RepairDataButton { get; set; } = null!;

    [Stored]
    public Button HandoffButton { get; set; } = null!;

    [Stored]
    public Button InformationButton { get; set; } = null!;

    [Stored]
    public TextElement? VersionText { get; set; }

    protected override bool RequireFetch => false;

    /// <summary>The game may start over from the title itself.</summary>
    public override IObservable<Unit> OnStay(NavigationOptions options) => Enter(options);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // This and the next call run as soon as Enter is called, without waiting for the base
        // transition.
        TitleParts.StopMusic(0.5f);
        TitleParts.HideLoadingDisplay(RawArg, options);
        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        // VersionText is optional; ShowVersion does nothing when it is null.
        TitleParts.ShowVersion(VersionText);
        BindClick(StartButton, model.StartAsync);
        BindClick(HandoffButton, model.HandoffAsync);
        BindClick(InformationButton, model.ShowInformationAsync);
        BindClick(RepairDataButton, model.RapairAsync);
    }

    /// <summary>
    /// Decided again at each filling, because the service status may have changed since the last
    /// one.
    /// </summary>
    protected override void Fill(Arrival arrival) => TitleParts.ShowIfAllowed(HandoffButton);
}
