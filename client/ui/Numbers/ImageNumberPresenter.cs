using Solvane.Quorin.Areas.Battle.Components;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A number that changes, and the style that it is drawn in.</summary>
public class ImageNumberPresenterModel(IReadOnlyReactiveProperty<long> number, BattleImageNumber battleImageNumber)
{
    public IReadOnlyReactiveProperty<long> Number { get; set; } = number;

    public BattleImageNumber BattleImageNumber { get; set; } = battleImageNumber;
}

/// <summary>Draws a whole number as a row of digit pictures. Its sign isn't drawn.</summary>
public class ImageNumberPresenter : SolvanePresenterBase<ImageNumberPresenterModel?>
{
    private const int MostDigits = 20;

    [Stored]
    public PanelBase NumberArea { get; set; } = null!;

    /// <summary>The template of a digit.</summary>
    [Stored]
    public ImageElement NumberPrefab { get; set; } = null!;

    public static int[] GetDigitsIgnoreSign(long value)
    {
        Span<int> digits = stackalloc int[MostDigits];
        return digits[SplitDigits(value, digits)..].ToArray();
    }

    public override void Initialize(ImageNumberPresenterModel? presenterArgument, SceneSharedParameters sceneShared)
    {
        if (presenterArgument is not { } model)
        {
            return;
        }

        foreach (var former in NumberArea.InternalChildren)
        {
            former.SceneObject.DestroyDetached();
        }

        model.Number.Subscribe(value => ApplyNumber(value, model.BattleImageNumber)).AddTo(LifetimeDisposables);
        Observable.NextFrame().Subscribe(_ => ApplyNumber(model.Number.Value, model.BattleImageNumber)).AddTo(LifetimeDisposables);
    }

    public void ApplyNumber(long value, BattleImageNumber imageNumber)
    {
        Span<int> room = stackalloc int[MostDigits];
        var digits = room[SplitDigits(value, room)..];
        for (var missing = digits.Length - NumberArea.InternalChildren.Length; missing > 0; missing--)
        {
            NumberPrefab.SceneObject.Copy(NumberArea.Transform);
        }

        var index = 0;
        foreach (var child in NumberArea.InternalChildren)
        {
            if (child is ImageElement image)
            {
                ShowDigit(image, index < digits.Length ? imageNumber.GetSprite(digits[index]) : null);
                index++;
            }
        }
    }

    private static void ShowDigit(ImageElement image, Sprite? digit)
    {
        image.Show(digit is not null);
        if (digit is null || image.Sprite == digit)
        {
            return;
        }

        if (image.Sprite is { } former && former.Size == digit.Size)
        {
            image.Source!.Sprite = digit;
        }
        else
        {
            image.Sprite = digit;
        }
    }

    /// <summary>Writes the digits to the end of the room and answers where they begin.</summary>
    private static int SplitDigits(long value, Span<int> room)
    {
        var start = room.Length;
        do
        {
            room[--start] = (int)Math.Abs(value % 10);
            value /= 10;
        }
        while (value != 0);
        return start;
    }
}
