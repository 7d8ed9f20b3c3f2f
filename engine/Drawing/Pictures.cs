using System.Collections.Concurrent;
using System.Xml;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>All pictures that come from files. Other threads draw them; the main thread hands them to the graphics card.</summary>
internal static class Pictures
{
    private const float LargestShared = 512;
    private const float StepsOfScale = PictureSheet.Step;

    /// <summary>Pictures write in many sizes, each only once, and the drawing library would keep up to 100 KB for each of thousands.</summary>
    private const int FontsToRemember = 16;

    private static readonly List<PictureSheet> SharedSheets = [];

    /// <summary>Sheets of one picture live as long as somebody refers to them.</summary>
    private static readonly List<WeakReference<PictureSheet>> OtherSheets = [];

    private static readonly ConcurrentQueue<(Picture Picture, float Scale, PixelBlock Block)> Finished = new();
    private static readonly ConcurrentQueue<Picture> Abandoned = new();
    private static readonly TaskFactory Painters = new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);
    private static readonly Backlog Deliveries = new(static () => !Finished.IsEmpty, DeliverNext);
    private static float scaleInUse;
    private static int running;

    static Pictures() => SKGraphics.SetFontCacheCountLimit(FontsToRemember);

    /// <summary>Real pixels for each pixel of a picture: the window's scale, or a little more, but never so few that neighbours on a sheet would overlap.</summary>
    public static float Scale => Math.Max(PictureSheet.SmallestScale, MathF.Ceiling(Screen.PixelScale * StepsOfScale) / StepsOfScale);

    /// <summary>Pictures that are being drawn or wait for the graphics card.</summary>
    public static int InFlight => Volatile.Read(ref running);

    /// <summary>Reads a picture's size and starts drawing it. Alone it has a texture for itself, which may repeat.</summary>
    public static Picture Load(string path, string? part, bool isAlone = false) =>
        Load(new(part ?? Path.GetFileNameWithoutExtension(path), Open(path, part)), isAlone);

    /// <summary>Finds a place for a picture and starts drawing it. For the main thread, which also hands pictures over and frees their places.</summary>
    public static Picture Load(Picture picture, bool isAlone = false)
    {
        Place(picture, isAlone);
        if (GraphicsCard.Current is { } card)
        {
            if (picture.Texture.IsOn(card))
            {
                StartWhenSeen(picture);
            }
            else
            {
                Fill(picture.Texture, card);
            }
        }

        return picture;
    }

    /// <summary>Draws copies of the pictures on a sheet that holds them all.</summary>
    public static Picture[] LoadTogether(Picture[] pictures)
    {
        var copies = Array.ConvertAll(pictures, static picture => picture.Copy());
        var sheet = new PictureSheet();
        if (copies.OrderByDescending(static copy => copy.Size.Y).FirstOrDefault(copy => !sheet.TryPlace(copy)) is { } last)
        {
            throw new ArgumentException($"One texture has no room for all pictures up to '{last.Name}'.", nameof(pictures));
        }

        SharedSheets.Add(sheet);
        if (GraphicsCard.Current is { } card)
        {
            Fill(sheet, card);
        }

        return copies;
    }

    /// <summary>Draws everything anew if the scale is another one.</summary>
    public static void Refresh()
    {
        if (GraphicsCard.Current is not { } card || scaleInUse == Scale)
        {
            return;
        }

        scaleInUse = Scale;
        foreach (var sheet in SharedSheets.Concat(OtherSheets.Select(TargetOf).OfType<PictureSheet>()))
        {
            if (sheet.IsOn(card))
            {
                Fill(sheet, card);
                sheet.WantAll();
            }
        }
    }

    /// <summary>Draws all pictures of a sheet that this graphics card doesn't have, or has at another scale.</summary>
    public static void Fill(PictureSheet sheet, GraphicsCard card)
    {
        sheet.Prepare(card);
        foreach (var picture in sheet.Pictures)
        {
            StartWhenSeen(picture);
        }
    }

    /// <summary>Has a picture drawn on another thread.</summary>
    public static void Start(Picture picture)
    {
        var scale = picture.Texture.Scale;
        picture.IsPostponed = false;
        Interlocked.Increment(ref running);
        var tracked = Engine.InFlight.Track();
        Painters.StartNew(() =>
        {
            try
            {
                Finished.Enqueue((picture, scale, Render(picture, scale)));
            }
            catch (Exception fault)
            {
                // Not even a stand-in of this size has room in memory.
                Log.Error($"Picture '{picture.Name}' stays empty: {fault.Message}");
                Interlocked.Decrement(ref running);
            }
            finally
            {
                tracked.Dispose();
            }
        });
    }

    /// <summary>Hands finished pictures to the graphics card, as many as the frame has time for, and takes away those that nobody needs any more.</summary>
    public static void Deliver()
    {
        FreeAbandoned();
        Picture.DropUnusedLarge();
        Deliveries.Work();
    }

    /// <summary>Waits until every picture has been handed over.</summary>
    public static void Wait()
    {
        while (InFlight > 0)
        {
            Deliver();
            MainThread.Rest();
        }
    }

    public static void Forget(PictureSheet sheet)
    {
        SharedSheets.Remove(sheet);
        OtherSheets.RemoveAll(other => TargetOf(other) is not { } target || ReferenceEquals(target, sheet));
    }

    /// <summary>Gives a place on a shared sheet back; the main thread does it soon. Any thread may call it.</summary>
    public static void Abandon(Picture? picture)
    {
        if (picture is not null)
        {
            Abandoned.Enqueue(picture);
        }
    }

    /// <summary>Reads what a picture file says about itself; one that can't be read is reported and replaced.</summary>
    public static PictureFile Open(string path, string? part)
    {
        try
        {
            return PictureFile.Open(path, part);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or XmlException or UnauthorizedAccessException)
        {
            Log.Error($"Picture '{path}'{(part is null ? "" : $", part '{part}',")} can't be read: {fault.Message}");
            return new StandIn(new(64));
        }
    }

    private static void DeliverNext()
    {
        if (Finished.TryDequeue(out var finished))
        {
            Interlocked.Decrement(ref running);
            using var block = finished.Block;
            finished.Picture.Texture.Receive(finished.Picture, finished.Scale, block);
        }
    }

    private static PictureSheet? TargetOf(WeakReference<PictureSheet> sheet) => sheet.TryGetTarget(out var target) ? target : null;

    private static void FreeAbandoned()
    {
        while (Abandoned.TryDequeue(out var picture))
        {
            picture.Free();
        }
    }

    private static void Place(Picture picture, bool isAlone)
    {
        FreeAbandoned();
        if (isAlone || Math.Max(picture.Size.X, picture.Size.Y) > LargestShared)
        {
            OtherSheets.RemoveAll(static sheet => TargetOf(sheet) is null);
            OtherSheets.Add(new(new(picture)));
            return;
        }

        foreach (var sheet in SharedSheets)
        {
            if (sheet.TryPlace(picture))
            {
                return;
            }
        }

        var fresh = new PictureSheet();
        fresh.TryPlace(picture);
        SharedSheets.Add(fresh);
    }

    /// <summary>Pictures are ready before they are shown. While nobody looks at the screen, only those are drawn that something needs nevertheless.</summary>
    private static void StartWhenSeen(Picture picture)
    {
        if (Rendering.SkipsScreen)
        {
            picture.Texture.Postpone(picture);
        }
        else
        {
            Start(picture);
        }
    }

    private static PixelBlock Render(Picture picture, float scale)
    {
        try
        {
            var block = picture.Render(scale);
            return picture is { IsDrawnSmall: true, Texture.IsShared: false } ? block.WithSmallerCopies() : block;
        }
        catch (Exception fault)
        {
            Log.Error($"Picture '{picture.Name}' can't be drawn: {fault.Message}");
            return new Picture(picture.Name, new StandIn(picture.Size)) { Texture = picture.Texture }.Render(scale);
        }
    }
}
