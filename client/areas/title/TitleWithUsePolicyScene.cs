/*
 * Lets a new player read and accept the use policy, or continue with an existing account. A new
 * arrival starts the music and loads the policy; once the scene has entered, the cover goes and
 * data are fetched ahead.
 */
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>The title that a new player sees first. Accepting the use policy opens the game.</summary>
public sealed class TitleWithUsePolicyScene : SolvaneSceneBase
{
    private readonly TitleWithUsePolicy model = new();

    [Stored]
    public Button ApproveUsePolicyButton { get; set; } = null!;

    [Stored]
    public Button ShowUsePolicyButton { get; set; } = null!;

    [Stored]
    public Button ContinueButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override IObservable<Unit> Enter(NavigationOptions options) =>
        base.Enter(options).Do(_ =>
        {
            // Waits for the base transition, so the cover hides it to its end.
            TitleParts.HideLoadingDisplay(RawArg, options);
            model.UseReadingTimeAsync().Subscribe().AddTo(LifetimeDisposables);
        });

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            // Coming back from a popup neither restarts the music nor loads the policy again.
            return Observable.ReturnUnit();
        }

        TitleParts.PlayMusic();
        // An argument of another type becomes null here, and ResetAsync then throws
        // ArgumentNullException.
        return model.ResetAsync(RawArg as TitleWithUsePolicySceneArgs);
    }

    protected override void Fill(Arrival arrival) => TitleParts.ShowIfAllowed(ContinueButton);

    protected override void InitializeCore()
    {
        BindClick(ApproveUsePolicyButton, Approve);
        BindClick(ShowUsePolicyButton, model.ShowUsePolicyAsync);
        BindClick(ContinueButton, model.ContinueAsync);
    }

    private IObservable<Unit> Approve()
    {
        TitleParts.StopMusic(0.75f);
        return model.ApproveUsePolicyAsync();
    }
}
