using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>What an effect of the total login bonus shows: a number of days, or a reward.</summary>
public sealed class TotalLoginBonusAnimation : ScriptComponent
{
    private const int MaxDigits = 4;

    [Stored]
    public NumberImageSpriteSelector SpriteSelector { get; set; } = null!;

    /// <summary>The places of the number, the ones first.</summary>
    [Stored]
    public Image[] Digits { get; set; } = [];

    /// <summary>Holds the number. It is moved so that the number stands in the middle.</summary>
    [Stored]
    public SceneObject? Number { get; set; }

    [Stored]
    public float DigitWidth { get; set; } = 56;

    [Stored]
    public Text? ItemNumText { get; set; }

    [Stored]
    public Text? ItemNameText { get; set; }

    [Stored]
    public Image? ItemSprite { get; set; }

    /// <summary>Shows a number without leading zeros; of longer ones the last digits.</summary>
    public void SetDigits(int num) => SetSprites([.. $"{num}".Reverse().Select(static digit => digit - '0')]);

    public void SetInfo(string itemName, int itemNum, Sprite? sprite) =>
        (ItemNameText!.text, ItemNumText!.text, ItemSprite!.Sprite) = (itemName, $"x{itemNum}", sprite);

    public void SetSprites(int[] digits)
    {
        Number!.Transform.LocalPosition = new((Math.Min(digits.Length, MaxDigits) - 1) * DigitWidth / 2, 0, 0);
        for (var i = 0; i < MaxDigits; i++)
        {
            var place = Digits[i];
            place.SceneObject.SetActive(i < digits.Length);
            if (i < digits.Length)
            {
                SpriteSelector.GetSpriteAsync(digits[i]).Subscribe(sprite => place.Sprite = sprite).AddTo(this);
            }
        }
    }
}

/// <summary>The sounds that the effects of the total login bonus call.</summary>
public sealed class TotalLoginBonusAnimationEffect : ScriptComponent
{
    public void PlayStart() => SolvaneAudioPlayer.SE.Play("SE_1215");

    public void PlaySliedIn() => SolvaneAudioPlayer.SE.Play("SE_1223");

    public void PlayNextPage() => SolvaneAudioPlayer.SE.Play("SE_1214");
}
