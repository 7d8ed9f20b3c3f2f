using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>What a deck comes to, in five numbers.</summary>
public sealed class DeckTotalsPresenter : ScriptComponent
{
    [Stored]
    private TextElement totalParameterText = null!;

    [Stored]
    private TextElement hpText = null!;

    [Stored]
    private TextElement attackText = null!;

    [Stored]
    private TextElement dexText = null!;

    [Stored]
    private TextElement healText = null!;

    public void UpdateDeck(DeckBase deck)
    {
        (totalParameterText.Text, hpText.Text) = ($"{deck.TotalParameter}", $"{deck.TotalHp}");
        (attackText.Text, dexText.Text, healText.Text) = ($"{deck.TotalAtk}", $"{deck.TotalDex}", $"{deck.TotalRec}");
    }
}
