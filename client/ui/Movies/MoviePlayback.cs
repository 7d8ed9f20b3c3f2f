namespace Solvane.Quorin.Features.Movies;

/// <summary>How far a movie is.</summary>
public enum MovieStatus
{
    Stop = 0,
    DecodeHeader = 1,
    WaitPrepare = 2,
    Prepare = 3,
    Ready = 4,
    Playing = 5,
    PlayEnd = 6,
    Error = 7,
    Stopping = 8,
}

/// <summary>The frame that is shown.</summary>
/// <param name="FrameNo">Counted from the first file on, through all rounds.</param>
/// <param name="FrameNoPerFile">Counted from the beginning of the file.</param>
public sealed record MovieFrameInfo(int FrameNo, int FrameNoPerFile, uint FramerateN, uint FramerateD);

/// <param name="TotalFrames">Of all files together.</param>
public sealed record MovieInfo(uint TotalFrames);

/// <summary>Plays movies one after the other before the camera of a room of their own, far away from all else.</summary>
public sealed class MoviePlayback : IDisposable
{
    private const string Folder = "Movies";
    private const int RoomCount = 16;
    private const float CameraDistance = 50;
    private const float ViewDepth = 2 * CameraDistance;

    /// <summary>Orthographic cameras also show what is as far behind them as they can see.</summary>
    private const float RoomDistance = 2 * ViewDepth;
    private const float PixelsPerUnit = 100;

    private static int lastRoom;

    private readonly List<string> files = [];
    private readonly List<Movie> movies = [];
    private readonly SerialDisposable light = new();
    private SceneObject? room;
    private Camera camera = null!;
    private int current;
    private int startFrame;
    private int pastFrames;
    private bool isStarted;

    public MovieStatus Status { get; private set; }

    public bool IsLooping { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>What the camera films, once the first frame is there.</summary>
    public RenderTexture? Picture => FrameInfo is null ? null : camera.TargetTexture;

    public MovieFrameInfo? FrameInfo { get; private set; }

    public MovieInfo? Info => movies.Count == 0 ? null : new((uint)movies.Sum(static movie => movie.TotalFrames));

    private Movie Current => movies[current];

    /// <param name="isAppended">Plays it after those that are set already, instead of them.</param>
    public void SetFile(string path, bool isAppended)
    {
        if (!isAppended)
        {
            files.Clear();
        }

        files.Add(path);
    }

    /// <summary>Where the first file begins.</summary>
    public void SetSeekPosition(int frame) => startFrame = frame;

    /// <summary>Builds everything up to the first frame.</summary>
    public void Prepare()
    {
        if (Status != MovieStatus.Stop)
        {
            return;
        }

        Status = MovieStatus.Prepare;
        BuildRoom();
        foreach (var file in files)
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (Resources.Load<Movie>($"{Folder}/{name}") is not { } template)
            {
                Log.Warning($"There is no movie '{name}'.");
                Status = MovieStatus.Error;
                return;
            }

            movies.Add(template.Copy(room!.Transform));
            movies[^1].SceneObject.SetActive(false);
        }

        room!.SetActive(true);
        Advance();
    }

    public void Start()
    {
        isStarted = true;
        light.Disposable = IsLooping ? null : Device.KeepScreenLit();
        Prepare();
        Advance();
    }

    public void Stop()
    {
        EngineObject.Destroy(room.Alive() is null ? null : camera.TargetTexture);
        EngineObject.Destroy(room);
        (room, Status, FrameInfo, isStarted, IsPaused, current, pastFrames) = (null, MovieStatus.Stop, null, false, false, 0, 0);
        movies.Clear();
        light.Disposable = null;
    }

    public void Pause(bool isPaused)
    {
        if (IsPaused == isPaused)
        {
            return;
        }

        IsPaused = isPaused;
        if (Status != MovieStatus.Playing)
        {
            return;
        }

        if (isPaused)
        {
            Current.Pause();
        }
        else
        {
            Current.Resume();
        }
    }

    /// <summary>Once a frame, after everything has moved.</summary>
    public void Advance()
    {
        if (Status == MovieStatus.Prepare && movies.TrueForAll(static movie => movie.IsReady))
        {
            Status = MovieStatus.Ready;
        }

        if (Status == MovieStatus.Ready && isStarted && !IsPaused)
        {
            Status = MovieStatus.Playing;
            Show(0, startFrame);
        }
        else if (Status == MovieStatus.Playing && Current.Frame is >= 0 and var frame)
        {
            camera.enabled = true;
            FrameInfo = new(pastFrames + frame, frame, Movie.FrameRate, 1);
            if (Current.IsOver)
            {
                GoOn();
            }
        }
    }

    public void Dispose() => Stop();

    private void GoOn()
    {
        var isLast = current == movies.Count - 1;
        if (isLast && !IsLooping)
        {
            Status = MovieStatus.PlayEnd;
            light.Disposable = null;
            return;
        }

        pastFrames += Current.TotalFrames;
        Show(isLast ? 0 : current + 1, 0);
    }

    /// <summary>One that follows itself doesn't leave the stage, so that smoke and lights go on.</summary>
    private void Show(int next, int frame)
    {
        if (next != current)
        {
            Current.SceneObject.SetActive(false);
        }

        current = next;
        Current.SceneObject.SetActive(true);
        Current.Play(frame);
        Film(Current);
    }

    /// <summary>The last picture stays until everybody stands where the first frame wants them.</summary>
    private void Film(Movie movie)
    {
        camera.enabled = false;
        camera.TargetTexture = camera.TargetTexture.Alive() ?? new((int)movie.Size.X, (int)movie.Size.Y);
        camera.OrthographicSize = movie.Size.Y / PixelsPerUnit / 2;
        camera.BackgroundColor = movie.BackgroundColor;
    }

    private void BuildRoom()
    {
        room = new("Movie");
        room.SetActive(false);
        SceneManager.KeepAlive(room);
        room.Transform.Position = new(0, 2000, lastRoom * RoomDistance);
        lastRoom = (lastRoom + 1) % RoomCount;
        camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.SetParent(room.Transform, keepWorldPlace: false);
        camera.Transform.LocalPosition = new(0, 0, -CameraDistance);
        (camera.enabled, camera.Depth, camera.FarClipPlane) = (false, float.MinValue, ViewDepth);
    }
}
