using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

/// <summary>What comes out of a box: a picture in the frame of its rank, with its count.</summary>
public sealed class GachaResultItemView : ScriptComponent
{
    /// <summary>In units of the world.</summary>
    private const float FaceSize = 1.08f;
    private const float ThingSize = 0.82f;

    [Stored]
    public SpriteRenderer Thumbnail { get; set; } = null!;

    [Stored]
    public SpriteRenderer Frame { get; set; } = null!;

    /// <summary>From the lowest rank up.</summary>
    [Stored]
    public Sprite[] Frames { get; set; } = [];

    /// <summary>From the left.</summary>
    [Stored]
    public SpriteRenderer[] NumberParts { get; set; } = [];

    [Stored]
    public Sprite[] ImageNumbers { get; set; } = [];

    [Stored]
    public Sprite ImageCross { get; set; } = null!;

    public IDisposable ShowItem(ISolvaneObject item, CharacterRank rank)
    {
        var isCharacter = item.ObjectCategory == ObjectCategory.Character;
        Frame.Sprite = Frames[Math.Clamp(CharacterAnimationBase.ConvertCharacterRankToRarity((int)rank) - 1, 0, Frames.Length - 1)];
        if (!isCharacter && item.Num > 0)
        {
            ShowCount(item.Num);
        }

        return item.Icon.OfType<Sprite>().Subscribe(icon =>
        {
            Thumbnail.Sprite = icon;
            Thumbnail.Transform.LocalScale = new((isCharacter ? FaceSize : ThingSize) * icon.PixelsPerUnit / MathF.Max(icon.Size.X, icon.Size.Y));
        });
    }

    private void ShowCount(int count)
    {
        var most = (int)Math.Pow(10, NumberParts.Length - 1) - 1;
        Sprite[] signs = [ImageCross, .. $"{Math.Min(count, most)}".Select(digit => ImageNumbers[digit - '0'])];
        foreach (var (part, sign) in NumberParts[^signs.Length..].Zip(signs))
        {
            part.Sprite = sign;
        }
    }
}
