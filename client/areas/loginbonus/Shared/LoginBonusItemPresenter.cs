using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>Where a reward stands in its bonus. The effects of rewards know the numbers.</summary>
public static class LoginBonusRewardState
{
    public const int Coming = 0;
    public const int Today = 1;
    public const int Received = 2;

    /// <summary>What it is for a reward at one place while the player is at another.</summary>
    public static int Of(int place, int today) => place == today ? Today : place < today ? Received : Coming;
}

/// <summary>One of the rewards of a bonus, which is stamped when the player has it.</summary>
public class LoginBonusItemPresenter : SolvanePresenterBase<(int State, ISolvaneObject Reward)>
{
    /// <summary>From here on counts are set smaller.</summary>
    private const int ManyNum = 1000;

    private const string StampEvent = "Stamp";
    private const string StampSound = "SE_1211";

    [Stored]
    public SolvaneObjectIconPresenter ItemIcon { get; set; } = null!;

    /// <summary>Shows the reward's state, and stamps it.</summary>
    [Stored]
    public EffectController GetEffect { get; set; } = null!;

    [Stored]
    public EffectHolderElement? GetEffectEelement { get; set; }

    [Stored]
    public ImageElement? Backlight1 { get; set; }

    [Stored]
    public ImageElement? Backlight2 { get; set; }

    [Stored]
    public Sprite? BacklightSpriteB1 { get; set; }

    [Stored]
    public Sprite? BacklightSpriteB2 { get; set; }

    [Stored]
    public Sprite? BacklightSpriteG1 { get; set; }

    [Stored]
    public Sprite? BacklightSpriteG2 { get; set; }

    /// <summary>Marks a reward that came just now.</summary>
    [Stored]
    public PanelBase? SpecialGetPanel { get; set; }

    /// <summary>The size of the effect.</summary>
    [Stored]
    public Vector2 BaseScale { get; set; } = Vector2.One;

    /// <summary>The number of the reward's day.</summary>
    [Stored]
    public TextElement? DayText { get; set; }

    public override void Initialize((int State, ISolvaneObject Reward) presenterArgument, SceneSharedParameters sceneShared)
    {
        if (Backlight1 is not null && Backlight2 is not null)
        {
            Backlight1.Visibility.Value = Backlight2.Visibility.Value = Visibility.Hidden;
        }

        ItemIcon.Initialize(new ReactiveProperty<ISolvaneObject?>(presenterArgument.Reward), sceneShared);
        GetEffectEelement?.BaseScale = BaseScale;
        GetEffect.RegisterAnimationEvent(StampEvent, static () => SolvaneAudioPlayer.SE.Play(StampSound));
        GetEffect.SetParameters(new IntAnimatorParameter("Choice", presenterArgument.State));
        GetEffect.Play();
    }

    /// <summary>Stamps the reward.</summary>
    public void PlayGetAnimation() => GetEffect.SetParameters(new TriggerAnimatorParameter("Tap"));

    public void SetBacklight(bool isBlue)
    {
        if (Backlight1 is not null && Backlight2 is not null)
        {
            (Backlight1.Sprite, Backlight2.Sprite) = isBlue ? (BacklightSpriteB1, BacklightSpriteB2) : (BacklightSpriteG1, BacklightSpriteG2);
            Backlight1.Visibility.Value = Backlight2.Visibility.Value = Visibility.Visible;
        }
    }

    public void OnBacklight()
    {
        if (BacklightSpriteB1 is not null)
        {
            Backlight1!.Sprite = BacklightSpriteB1;
            Backlight1.Visibility.Value = Visibility.Visible;
        }
    }

    public void OffBackLight()
    {
        if (BacklightSpriteB1 is not null)
        {
            Backlight1!.Visibility.Value = Visibility.Collapsed;
        }
    }

    public void OnSpecialGetPanel() => SpecialGetPanel?.Visibility.Value = Visibility.Visible;

    public void OffSpecialGetPanel() => SpecialGetPanel?.Visibility.Value = Visibility.Collapsed;

    /// <summary>Sets large counts the smaller the more digits they have.</summary>
    /// <param name="reward">What the presenter shows.</param>
    /// <param name="fontSize">The size without any digits.</param>
    internal void FitNum(ISolvaneObject reward, int fontSize)
    {
        if (reward.Num >= ManyNum)
        {
            var text = ItemIcon.NumText.Source!;
            (text.ResizeTextForBestFit, text.FontSize) = (false, fontSize - (2 * $"{reward.Num}".Length));
        }
    }
}
