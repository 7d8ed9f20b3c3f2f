namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The picture that came with a news. All who show the same one share it. Dispose it with what shows it.</summary>
internal sealed class NewsPicture : IDisposable
{
    private static readonly Logger logger = new(nameof(NewsPicture));
    private static readonly List<Drawing> drawings = [];

    private readonly Drawing drawing;
    private bool isDisposed;

    private NewsPicture(Drawing drawing)
    {
        this.drawing = drawing;
        drawing.Users++;
    }

    public Sprite Sprite => drawing.Sprite;

    /// <summary>Gives none for a news without a picture, or with a broken one.</summary>
    public static NewsPicture? Read(News news)
    {
        if (news.HeaderImageBytes is not { Length: > 0 } data)
        {
            return null;
        }

        if (drawings.Find(known => known.Data.AsSpan().SequenceEqual(data)) is { } drawing)
        {
            return new(drawing);
        }

        try
        {
            var texture = Texture.FromEncoded(data, $"News {news.NewsId}");
            drawings.Add(drawing = new(data, new(texture, new(0, 0, texture.Width, texture.Height), Vector2.Zero)));
            return new(drawing);
        }
        catch (InvalidDataException error)
        {
            logger.Exception(error);
            return null;
        }
    }

    public void Dispose()
    {
        if (isDisposed)
        {
            return;
        }

        isDisposed = true;
        if (--drawing.Users == 0)
        {
            drawings.Remove(drawing);
            EngineObject.Destroy(Sprite.Texture);
            EngineObject.Destroy(Sprite);
        }
    }

    private sealed class Drawing(byte[] data, Sprite sprite)
    {
        public byte[] Data => data;

        public Sprite Sprite => sprite;

        public int Users { get; set; }
    }
}
