namespace Solvane.Quorin.Features.Loading;

/// <summary>Shows a sprite that is still on its way: first a stand-in and a sign that it is loading, then the sprite.</summary>
[RequiresComponent(typeof(Image))]
public class DynamicImage : TalmetBehaviour
{
    /// <summary>What a sprite takes whose bundle is already there.</summary>
    private const int FramesToExtract = 3;

    private static readonly Sprite nullSprite = new(new Texture(1, 1), new(0, 0, 1, 1), Vector2.Zero);

    private readonly SerialDisposable binding = new();

    private Image? image;

    public DynamicImage() => binding.AddTo(LifetimeDisposables);

    /// <summary>Shown when there is no sprite after all.</summary>
    [Stored]
    public Sprite? AlternativeSprite { get; set; }

    /// <summary>Shown until the sprite is there.</summary>
    [Stored]
    public Sprite? LoadingSprite { get; set; }

    /// <summary>Lets the element find its size anew with each sprite.</summary>
    [Stored]
    public bool LayoutWhenSpriteChanged { get; set; }

    public Image Image => image.Alive() ?? (image = GetComponent<Image>()!);

    /// <summary>Shows what the stream gives, in place of any earlier one.</summary>
    public IDisposable Bind(IObservable<Sprite?> source)
    {
        var indicator = new SerialDisposable();
        Show(LoadingSprite.Alive() ?? nullSprite);
        var subscription = source.Subscribe(Receive, _ => Receive(null));
        if (!indicator.IsDisposed)
        {
            indicator.Disposable = Observable.TimerFrames(FramesToExtract)
                .Subscribe(_ => indicator.Disposable = LoadingIndicatorPool.Instance.Take(Image.RectTransform));
        }

        return binding.Disposable = StableCompositeDisposable.Create(subscription, indicator);

        void Receive(Sprite? sprite)
        {
            indicator.Dispose();
            Show(sprite.Alive() ?? AlternativeSprite.Alive() ?? nullSprite);
        }
    }

    private void Show(Sprite sprite)
    {
        Image.Sprite = sprite;
        if (LayoutWhenSpriteChanged)
        {
            GetComponent<UIElement>()?.InvalidateMeasure();
        }
    }
}
