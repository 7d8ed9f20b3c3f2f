using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaEffect.EffectLogic;

/// <summary>The course of a show as the server has planned it: its moments in order, and the movies that go with them.</summary>
public sealed class GachaEffectScheduler
{
    public const int InitialCurrentNo = -1;

    private readonly GachaEffectGateRank initialGateRank;
    private readonly GachaEffectGateStepDetail[] moments;
    private readonly Queue<string[]> overrideMovies;
    private int currentNo = InitialCurrentNo;

    public GachaEffectScheduler(GachaEffectResponse response)
    {
        initialGateRank = response.InitialGateRank;
        moments = [.. response.GateSteps.OrderBy(static step => step.GateStepType).SelectMany(MomentsOf)];
        var fullMovies =
            from moment in moments
            orderby moment.Step, moment.EffectTime
            from detail in moment.EffectDetails.Where(static detail => detail.EffectDetailType.IsFullMovie()).Take(1)
            select detail.EffectDetailType.IsOverrideMovie() ? new[] { detail.MovieName, "Break_After" } : [detail.MovieName];
        overrideMovies = new(fullMovies.Append(["BallOpenCutin_1"]).Select(static names => Array.ConvertAll(names, static name => FileOf("fg", name))));
    }

    public void MoveNextStep() => currentNo++;

    /// <summary>None before the first and after the last.</summary>
    public GachaEffectGateStepDetail? GetCurrentStepDetail() => moments.ElementAtOrDefault(currentNo);

    public GachaEffectGateStepDetail? GetNextStepDetail() => moments.ElementAtOrDefault(currentNo + 1);

    /// <summary>The files of the next movie that fills the screen. The last is the flash that ends the show; after it there are none.</summary>
    public string[] GetNextFullMovieName() => overrideMovies.TryDequeue(out var files) ? files : [];

    public string GetGateWaitMovieName() => FileOf("fg", $"{initialGateRank.ToGateColorName()}_Wait");

    /// <summary>A file for each moment, and one in which the lantern opens.</summary>
    public string[] GetGateOpenMovieNames() =>
        [.. moments.Select(static moment => moment.GateMovie).Append($"{moments[^1].GateRank.ToGateColorName()}_BallOpen").Select(static name => FileOf("bg", name))];

    private static string FileOf(string layer, string name) => $"gmv_{layer}_{name.ToLowerInvariant()}.usm";

    private static IEnumerable<GachaEffectGateStepDetail> MomentsOf(GachaEffectGateStepResponse step) =>
    [
        .. GachaEffectGateStepDetail.Create(step, GachaEffectGateStepEventGroup.StartChangeEnd, GachaEffectLoopEffectTime.OnDoorChange),
        .. Enumerable.Range(1, step.LoopCount).SelectMany(loop =>
            GachaEffectGateStepDetail.Create(step, GachaEffectGateStepEventGroup.Loop, GachaEffectLoopEffectTimeExtensions.ConvertGachaEffectLoopEffectTime(loop))),
        .. step.GateStepType.IsEndStep() ? [] : GachaEffectGateStepDetail.Create(step, GachaEffectGateStepEventGroup.LoopEnd, GachaEffectLoopEffectTime.JustBeforeDoorChange),
    ];
}
