namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The picture that came with a news. Dispose it with what shows it.</summary>
internal sealed class NewsPicture : IDisposable
{
    private static readonly Logger logger = new(nameof(NewsPicture));

    private NewsPicture(Texture texture) => Sprite = new(texture, new(0, 0, texture.Width, texture.Height), Vector2.Zero);

    public Sprite Sprite { get; }

    /// <summary>Gives none for a news without a picture, or with a broken one.</summary>
    public static NewsPicture? Read(News news)
    {
        try
        {
            return news.HeaderImageBytes is { Length: > 0 } data ? new(Texture.FromEncoded(data, $"News {news.NewsId}")) : null;
        }
        catch (InvalidDataException error)
        {
            logger.Exception(error);
            return null;
        }
    }

    public void Dispose()
    {
        EngineObject.Destroy(Sprite.Texture);
        EngineObject.Destroy(Sprite);
    }
}
