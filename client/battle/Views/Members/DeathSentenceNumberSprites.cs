namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The seconds that a sentenced member has left.</summary>
public sealed class DeathSentenceNumberSprites : TalmetBehaviour
{
    private int previous;

    [Stored]
    private SpriteRenderer _10 = null!;

    [Stored]
    private SpriteRenderer _01 = null!;

    /// <summary>The digit that stands alone.</summary>
    [Stored]
    private SpriteRenderer _1 = null!;

    [Stored]
    private Sprite[] _sprites = [];

    [Stored]
    private Animator _animator = null!;

    public void Begin() => previous = 0;

    /// <summary>The step down to one digit is marked by a jolt.</summary>
    public void ShowRemaining(int seconds)
    {
        SetNumber(seconds);
        if (seconds is > 0 and < 10 && previous >= 10)
        {
            _animator.SetTrigger("Change");
        }

        previous = seconds;
    }

    public void End()
    {
        SetNumber(0);
        _animator.SetTrigger("StagingEnd");
    }

    /// <summary>Hundreds are left out.</summary>
    public void SetNumber(int number)
    {
        number = Math.Max(number, 0);
        _10.Sprite = _sprites[number / 10 % 10];
        _01.Sprite = _1.Sprite = _sprites[number % 10];
        _10.enabled = _01.enabled = number >= 10;
        _1.enabled = number < 10;
    }
}
