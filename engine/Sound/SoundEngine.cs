using System.Globalization;

namespace Engine;

/// <summary>
/// Everything that can be heard. Voices live on the engine's clock; the mixer follows them on its own thread,
/// or on the caller's when a test asks for samples.
/// </summary>
public sealed class SoundEngine
{
    /// <summary>Samples above this size are forgotten once nobody has heard them for a while.</summary>
    private const int LargeBytes = 300_000;

    private const double KeepSeconds = 30;

    private readonly Mixer mixer = new();
    private readonly VoiceState[] states = new VoiceState[Mixer.VoiceLimit];
    private readonly SoundVoice?[] slots = new SoundVoice?[Mixer.VoiceLimit];
    private readonly List<SoundVoice> voices = [];
    private readonly Dictionary<string, SoundCategory> categories = [];
    private readonly Dictionary<string, SoundSheet> sheets = [];
    private readonly Dictionary<SoundBuffer, double> lastHeard = [];
    private readonly HashSet<string> missing = [];
    private readonly Random chance = new(1);
    private SoundDevice? device;
    private double now;
    private int lastSerial;

    /// <summary>The one that the game hears. It steps with the frame loop.</summary>
    public static SoundEngine Current { get; } = CreateCurrent();

    /// <summary>Voices that haven't ended, heard or not.</summary>
    public int PlayingCount => voices.Count(voice => voice.IsPlaying);

    /// <summary>Bytes of samples that are or soon will be in memory.</summary>
    public long MemoryUsage => lastHeard.Keys.Sum(passage => (long)passage.Bytes);

    /// <summary>Plays on the machine's speakers. Without any, everything goes on in silence until some are there.</summary>
    public void OpenDevice() => device ??= new(mixer);

    public void CloseDevice()
    {
        device?.Dispose();
        device = null;
    }

    /// <summary>Makes a sheet's cues known; a sheet of the same name goes.</summary>
    public void AddSheet(SoundSheet sheet) => sheets[sheet.Name] = sheet;

    public SoundSheet? FindSheet(string name) => sheets.GetValueOrDefault(name);

    /// <summary>Forgets a sheet. What it has started plays on.</summary>
    public void RemoveSheet(string name) => sheets.Remove(name);

    public SoundCue? FindCue(string name)
    {
        foreach (var sheet in sheets.Values)
        {
            if (sheet.Find(name) is { } cue)
            {
                return cue;
            }
        }

        return null;
    }

    public SoundCategory GetCategory(string name)
    {
        if (!categories.TryGetValue(name, out var category))
        {
            categories[name] = category = new(name);
        }

        return category;
    }

    /// <summary>Plays a cue of any sheet. One that isn't there has ended at once, and is logged the first time.</summary>
    public SoundVoice Play(string cueName, SoundSettings? settings = null)
    {
        if (FindCue(cueName) is { } cue)
        {
            return Play(cue, settings);
        }

        if (missing.Add(cueName))
        {
            Log.Warning($"There is no sound cue '{cueName}'.");
        }

        return new(cueName);
    }

    public SoundVoice Play(SoundCue cue, SoundSettings? settings = null)
    {
        settings ??= SoundSettings.Default;
        var voice = new SoundVoice(cue, GetCategory(settings.Category ?? cue.Category), settings, ++lastSerial, chance.NextSingle());
        cue.GiveTurn();
        voices.ForEach(voice.JoinIn);
        voices.Add(voice);
        return voice;
    }

    /// <summary>
    /// Sets up the categories and the snapshots that colour them. The table has a line for each category: its name,
    /// its volume, and for each snapshot that the first line names, words like "echo 0.3 brightness 0.5".
    /// </summary>
    public void SetMix(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.TrimEnd('\r').Split('\t')).ToArray();
        foreach (var cells in lines.Skip(1))
        {
            var category = categories[cells[0]] = new(cells[0], float.Parse(cells[1], CultureInfo.InvariantCulture));
            for (var i = 2; i < cells.Length; i++)
            {
                var words = new ScoreWords(cells[i].Split(' ', StringSplitOptions.RemoveEmptyEntries));
                category.Colours[lines[0][i]] = new(words.Take("echo", 0), words.Take("brightness", 1));
                words.End();
            }
        }
    }

    /// <summary>Colours the whole mix as a snapshot has it; without a name, or with an unknown one, it grows plain again.</summary>
    public void SetSnapshot(string? name, float seconds = 0)
    {
        foreach (var category in categories.Values)
        {
            category.ColourTo(name, seconds);
        }
    }

    /// <summary>Moves every voice and fade on. The frame loop calls it with real time.</summary>
    public void Step(float deltaTime)
    {
        now += deltaTime;
        device?.Follow();
        foreach (var category in categories.Values)
        {
            category.Step(deltaTime);
        }

        foreach (var voice in voices)
        {
            if (voice is { IsSounding: true, Slot: < 0 })
            {
                FindSlot(voice);
            }

            voice.Step(deltaTime);
        }

        voices.RemoveAll(voice => voice.IsOver);
        Publish();
        DiscardUnheard(LargeBytes);
    }

    /// <summary>Frees the memory of all sounds that nobody has heard for a while, of small ones too. They are rendered again when they are played.</summary>
    public void ReleaseUnheard() => DiscardUnheard(0);

    /// <summary>Fills the buffer with the next interleaved stereo samples, for use without a device.</summary>
    public void Render(Span<float> stereo)
    {
        foreach (var voice in voices)
        {
            voice.Clip?.Render();
        }

        mixer.Render(stereo);
    }

    private static SoundEngine CreateCurrent()
    {
        var engine = new SoundEngine();
        if (Resources.Load<string>("Sounds/Mixer") is { } mix)
        {
            engine.SetMix(mix);
        }

        Loop.Add(FramePhase.End, () => engine.Step(Time.UnscaledDeltaTime));
        return engine;
    }

    /// <summary>A free slot, or that of the least important voice, unless all are more important.</summary>
    private void FindSlot(SoundVoice voice)
    {
        var weakest = 0;
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i] is not { IsOver: false } holder)
            {
                weakest = i;
                break;
            }

            weakest = IsWeaker(holder, slots[weakest]!) ? i : weakest;
        }

        if (slots[weakest] is { IsOver: false } loser)
        {
            if (IsWeaker(voice, loser))
            {
                return;
            }

            loser.LeaveSlot();
        }

        slots[weakest] = voice;
        voice.TakeSlot(weakest);
    }

    private static bool IsWeaker(SoundVoice voice, SoundVoice other) =>
        voice.Priority < other.Priority || (voice.Priority == other.Priority && voice.Serial < other.Serial);

    private void Publish()
    {
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i] is not { IsOver: false } voice)
            {
                slots[i] = null;
                states[i] = default;
                continue;
            }

            voice.Describe(ref states[i]);
            if (device is { IsRunning: true })
            {
                Prepare(states[i]);
            }
        }

        mixer.Publish(states);
    }

    /// <summary>Renders what a voice plays, and then what it will play next.</summary>
    private void Prepare(in VoiceState state)
    {
        if (state.Clip!.Locate(state.Position, state.IsLooping).Buffer is { } passage
            && Prepare(passage).IsCompleted && passage.Follower(state.IsLooping) is { } next)
        {
            Prepare(next);
        }
    }

    private Task Prepare(SoundBuffer passage)
    {
        lastHeard[passage] = now;
        return passage.Prepare();
    }

    private void DiscardUnheard(int leastBytes)
    {
        foreach (var (passage, time) in lastHeard)
        {
            if (passage.Bytes > leastBytes && now - time > KeepSeconds)
            {
                lastHeard.Remove(passage);
                passage.Discard();
            }
        }
    }
}
