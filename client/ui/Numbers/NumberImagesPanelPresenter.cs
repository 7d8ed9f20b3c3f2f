using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Shared.Presenters;

public class NumberImagesPanelPresenterArgs(IReadOnlyReactiveProperty<int> numberProperty)
{
    public IReadOnlyReactiveProperty<int> NumberProperty { get; } = numberProperty;
}

/// <summary>A number of a login bonus, in pictures.</summary>
public class NumberImagesPanelPresenter : SolvanePresenterBase<NumberImagesPanelPresenterArgs>
{
    private readonly ReactiveCollection<int> numCollection = [];

    [Stored]
    public NumberImageCollectionPresenter NumberCollectionPresenter { get; set; } = null!;

    public static int[] GetNumberDigits(int number) => ImageNumberPresenter.GetDigitsIgnoreSign(number);

    public override void Initialize(NumberImagesPanelPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        NumberCollectionPresenter.Initialize(numCollection, sceneShared);
        presenterArgument.NumberProperty.Subscribe(number => numCollection.ReplaceAll(GetNumberDigits(number))).AddTo(LifetimeDisposables);
    }
}

public class NumberImageCollectionPresenter : SolvaneCollectionPresenterBase<int>
{
    [Stored]
    public PanelBase NumberImagesBase { get; set; } = null!;

    [Stored]
    public NumberImagePanelPresenter NumberImage { get; set; } = null!;

    protected override PanelBase Panel => NumberImagesBase;

    protected override SceneObject SelectTemplate(int item) => NumberImage.SceneObject;
}

/// <summary>One digit.</summary>
public class NumberImagePanelPresenter : SolvanePresenterBase<int>
{
    [Stored]
    public NumberImageSpriteSelector SpriteSelector { get; set; } = null!;

    public override void Initialize(int presenterArgument, SceneSharedParameters sceneShared)
    {
        var image = GetComponent<ImageElement>()!;
        SpriteSelector.GetSpriteAsync(presenterArgument).Subscribe(sprite => image.Sprite = sprite).AddTo(LifetimeDisposables);
    }
}
