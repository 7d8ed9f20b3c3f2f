/*
 * Plays a number by writing glyph indices into a sprite, setting animator triggers and starting an
 * effect, in that order, within Show. When the effect ends, EndEffect is called with the instance,
 * so that its owner can take it back for another showing. The digit array runs from the last digit
 * to the first, and marks take indices beyond the ten digits.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Render;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.UI;

/// <summary>A number that pops up in battle: damage, healing or points gained. Pools play it again and again.</summary>
public class ImageNumber : TalmetBehaviour
{
    public const int HealTpAssetId = 13;
    public const int GainGpBlueAssetId = 14;
    public const int GainGpRedAssetId = 15;

    /// <summary>The mark behind the digits in the style of healed TP.</summary>
    private const int HealTpIndexTp = 10;

    /// <summary>
    /// Indices 0 to 9 are the digits, so marks begin at 10. The same index is another mark in the
    /// style of healed TP, so an index only has a meaning together with its style.
    /// </summary>
    private const int GainGpIndexGp = 10;
    private const int GainGpIndexPlus = 11;

    private static readonly Logger logger = new(nameof(ImageNumber));

    /// <summary>The kinds with movements of their own.</summary>
    private static readonly NumberPresentationType[] animatedTypes =
        [NumberPresentationType.DamageNormal, NumberPresentationType.DamageStrong, NumberPresentationType.DamageWeak, NumberPresentationType.Heal];

    /// <summary>
    /// Each kind sets its own trigger and resets the other three. A trigger left from an earlier
    /// showing of the same instance therefore can't start the wrong movement.
    /// </summary>
    private static readonly Dictionary<NumberPresentationType, AnimatorParameter[]> _parameterSet =
        animatedTypes.ToDictionary(static type => type, static type => Array.ConvertAll(animatedTypes, other => Trigger(other, other == type)));

    private IDisposable? _subscription;

    [Stored]
    private ImageNumberSprite _imageNumberSprite = null!;

    /// <summary>Told each time the number has gone.</summary>
    public Action<ImageNumber>? EndEffect { get; set; }

    public EffectController Effect => field.Alive() ?? (field = GetComponent<EffectController>()!);

    /// <summary>Loads the template of a style of numbers.</summary>
    public static IObservable<SceneObject?> LoadBattleImageNumberAsync(int numberAssetId) => QuorinDynamicAsset
        .InBundle<SceneObject>($"number{numberAssetId:00}", $"Assets/ExternalResources/Textures/Battle/Numbers/Number{numberAssetId:00}/Selector.prefab").LoadAsync();

    /// <param name="value">Not below 0.</param>
    public void Show(int value, NumberPresentationType presentationType, BattleImageNumber numberSprites)
    {
        _imageNumberSprite.Sprites = numberSprites;
        FillDigits(value, presentationType);
        // The table has no entry for HealTp, so it borrows the movement of Heal. Without this it
        // would end in the error branch of Animate.
        Animate(presentationType == NumberPresentationType.HealTp ? NumberPresentationType.Heal : presentationType);
        Effect.Play();
        // The subscription is made once and serves every later showing; a second one would report
        // each end twice. EndEffect is read when the effect ends, so it can be changed or cleared
        // in between.
        _subscription ??= Effect.EndEffectAsObservable().Subscribe(_ => EndEffect?.Invoke(this)).AddTo(LifetimeDisposables);
    }

    private static AnimatorParameter Trigger(NumberPresentationType type, bool isSet) =>
        isSet ? new TriggerAnimatorParameter($"{type}") : new TriggerResetAnimatorParameter($"{type}");

    /// <summary>Writes the number from its end, with the marks that belong to it.</summary>
    private void FillDigits(int value, NumberPresentationType type)
    {
        var digits = _imageNumberSprite.Digits;
        // The array is reused, and a shorter number would otherwise keep digits of a longer one.
        ImageNumberHelper.Clear(digits);
        var count = ImageNumberHelper.DigitCount(value);
        if (type is NumberPresentationType.GainGpBlue or NumberPresentationType.GainGpRed)
        {
            // The digits start at index 1 to leave index 0 for the mark after the number. 250
            // becomes 10, 0, 5, 2, 11, so the array needs room for two more than the digits.
            ImageNumberHelper.FillDigitsArray(value, count, digits, 1);
            (digits[0], digits[count + 1]) = (GainGpIndexGp, GainGpIndexPlus);
        }
        else
        {
            ImageNumberHelper.FillDigitsArray(value, count, digits, 0);
            if (type == NumberPresentationType.HealTp)
            {
                // The mark lands past the highest digit: for 250 that is index 3.
                digits[count] = HealTpIndexTp;
            }
        }

        _imageNumberSprite.InvalidateDigits();
    }

    private void Animate(NumberPresentationType type)
    {
        if (type is NumberPresentationType.None or NumberPresentationType.GainGpBlue or NumberPresentationType.GainGpRed)
        {
            return;
        }

        if (_parameterSet.TryGetValue(type, out var parameters))
        {
            Effect.SetParameters(parameters);
        }
        else
        {
            logger.Error($"Unknown NumberPresentationType {type}", this);
        }
    }
}
