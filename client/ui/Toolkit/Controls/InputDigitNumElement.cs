namespace Solvane.Quorin.Features.UI.Controls;

/// <summary>One digit of a number that the player sets with plus and minus.</summary>
public class InputDigitNumElement : TalmetBehaviour
{
    [Stored]
    public Button Plus { get; set; } = null!;

    [Stored]
    public Button Minus { get; set; } = null!;

    [Stored]
    public TextElement Number { get; set; } = null!;

    /// <summary>1 for the last digit of the number, 2 for the tens, and so on.</summary>
    public int Digit { get; private set; }

    /// <summary>What one step of the digit is worth.</summary>
    public int Value => (int)Math.Pow(10, Digit - 1);

    public void Initialize(int digit)
    {
        Number.Text = "0";
        Digit = digit;
        Minus.Interactable = false;
    }
}
