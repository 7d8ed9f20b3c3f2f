/*
 * Lets scripts control sound and pauses. The sound operations return nothing, so a script cannot
 * wait for them, while the wait operations return a stream that ends when the time, the frames or
 * the click has come.
 */
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

public sealed class PlayMusicOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string name) => ctx.SoundService.PlayMusic(name);
}

public sealed class StopMusicOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx) => ctx.SoundService.StopMusic();
}

public sealed class SoundEffectOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string name) => ctx.SoundService.PlayEffectAsync(name);
}

public sealed class WaitOperation : StoryOperation
{
    /// <summary>
    /// Dividing by 1000.0 keeps the fraction: 250 gives 0.25 s, where whole numbers would give 0.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, int milliseconds) => Observable.Timer(milliseconds / 1000.0).ToUnit();
}

public sealed class WaitFrameOperation : StoryOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, int frameCount) => Observable.TimerSteps(frameCount);
}

/// <summary>Waits in auto mode too.</summary>
public sealed class WaitUntilClickOperation : StoryOperation, IUserInteractionRequired
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx) => ctx.MessageWindowService.WaitUntilClick(ctx);
}
