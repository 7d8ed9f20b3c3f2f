namespace Solvane.Quorin.Features.Movies;

/// <summary>Plays movies on one target. It holds nothing while it is idle, and can be used again after a stop.</summary>
public abstract class SolvaneMoviePlayer : IDisposable
{
    private List<string> _files = [];
    private bool _isLoop;
    private int _startFrame;
    private bool _statusBarVisible;

    /// <summary>There from the first call of <see cref="Prepare"/> or <see cref="Play"/> until the end.</summary>
    protected MovieController? MovieController { get; set; }

    protected bool UseOriginalMaterial { get; init; }

    /// <inheritdoc cref="SetParameters(IEnumerable{string}, bool, int, bool)"/>
    public void SetParameters(string file, bool isLoop, int startFrame = 0, bool statusBarVisible = false) =>
        SetParameters([file], isLoop, startFrame, statusBarVisible);

    /// <summary>What is played from the next start on, one file after the other.</summary>
    public void SetParameters(IEnumerable<string> files, bool isLoop, int startFrame = 0, bool statusBarVisible = false) =>
        (_files, _isLoop, _startFrame, _statusBarVisible) = ([.. files], isLoop, startFrame, statusBarVisible);

    /// <summary>Gets everything ready, so that the movie starts at once later.</summary>
    public void Prepare()
    {
        if (MovieController.Alive() is null)
        {
            SetUp()?.Player.Prepare();
        }
    }

    public void Play() => SetUp()?.Player.Start();

    public void Stop()
    {
        MovieController.Alive()?.Player.Stop();
        ShutDown();
    }

    public virtual void Dispose() => ShutDown();

    /// <summary>A movie that pauses still counts as playing.</summary>
    public void SetPause(bool pause) => MovieController.Alive()?.Player.Pause(pause);

    public bool IsPause() => MovieController.Alive()?.Player.IsPaused ?? false;

    public MovieStatus GetStatus() => MovieController.Alive()?.Player.Status ?? MovieStatus.Stop;

    public bool IsPlaying() => GetStatus() is not (MovieStatus.Stop or MovieStatus.PlayEnd or MovieStatus.Error or MovieStatus.Stopping);

    public bool IsReady() => GetStatus() == MovieStatus.Ready;

    public MovieFrameInfo? GetFrameInfo() => MovieController.Alive()?.Player.FrameInfo;

    /// <summary>The frame that is shown, or -1 while there is none.</summary>
    public int GetFrameNo() => GetFrameInfo()?.FrameNo ?? -1;

    /// <summary>The same, counted from the beginning of the present file.</summary>
    public int GetFrameNoPerFile() => GetFrameInfo()?.FrameNoPerFile ?? -1;

    /// <summary>Frames in a second.</summary>
    public uint GetFrameRate() => GetFrameInfo() is { FramerateD: > 0 } info ? info.FramerateN / info.FramerateD : 0;

    public MovieInfo? GetMovieInfo() => MovieController.Alive()?.Player.Info;

    public uint GetTotalFrames() => GetMovieInfo()?.TotalFrames ?? 0;

    /// <summary>In whole seconds, known once the first frame is shown.</summary>
    public float GetMovieTotalTime() => GetFrameRate() is > 0 and var rate ? GetTotalFrames() / rate : 0;

    /// <summary>Windows have no status bar.</summary>
    public void UpdateStatusBarVisiblity(bool visible)
    {
    }

    /// <summary>Adds a controller to the target.</summary>
    protected abstract void CreateMovieMaterial();

    private MovieController? SetUp()
    {
        if (MovieController.Alive() is { } existing)
        {
            return existing;
        }

        CreateMovieMaterial();
        if (MovieController.Alive() is not { } controller)
        {
            return null;
        }

        controller.Player.IsLooping = _isLoop;
        for (var i = 0; i < _files.Count; i++)
        {
            controller.Player.SetFile(MovieAssetManager.GetAssetPath(_files[i]), isAppended: i > 0);
        }

        controller.Player.SetSeekPosition(_startFrame);
        return controller;
    }

    /// <summary>At once, since the target may get its next movie in the same frame.</summary>
    private void ShutDown()
    {
        EngineObject.DestroyImmediate(MovieController.Alive());
        MovieController = null;
    }
}
