namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>A number as a row of pictures. With a picture for halves, each counts for two.</summary>
public sealed class ImageGaugePresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<int>>
{
    [Stored]
    public Sprite OnSprite { get; set; } = null!;

    [Stored]
    public Sprite OffSprite { get; set; } = null!;

    [Stored]
    public Sprite? HalfSprite { get; set; }

    [Stored]
    public ImageElement[] GaugeImages { get; set; } = [];

    private SerialDisposable Following => field ??= new SerialDisposable().AddTo(LifetimeDisposables);

    /// <summary>May be called again with another number.</summary>
    public override void Initialize(IReadOnlyReactiveProperty<int> argument, SceneSharedParameters sceneShared) => Following.Disposable = argument.Subscribe(value =>
    {
        for (var i = 0; i < GaugeImages.Length; i++)
        {
            GaugeImages[i].Sprite = HalfSprite is null ? (i < value ? OnSprite : OffSprite)
                : (value - (2 * i)) switch { >= 2 => OnSprite, 1 => HalfSprite, _ => OffSprite };
        }
    });
}
