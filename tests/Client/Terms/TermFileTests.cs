using Solvane.Quorin.Features.Terms;

namespace Client.Tests.Terms;

/// <summary>The texts that ship with the game.</summary>
public sealed class TermFileTests
{
    public TermFileTests() => TermCache.Instance.Load();

    private static IEnumerable<TermCategory> Categories => Enum.GetValues<TermCategory>().Where(static category => category != TermCategory.None);

    [Fact]
    public void Every_term_has_its_text()
    {
        var missing = Categories.SelectMany(static category => Enum.GetValues(TermExtensions.GetIdentifierType(category)).Cast<Enum>()
            .Where(static id => string.IsNullOrWhiteSpace(TermCache.Instance.GetTerm(id)))
            .Select(id => $"{category}.{id}"));
        Assert.Empty(missing);
    }

    [Fact]
    public void Every_text_can_be_filled_with_values()
    {
        var values = Enumerable.Range(0, 11).Cast<object>().ToArray();
        foreach (var term in Categories.SelectMany(static category => TermCache.Instance.GetTerms(category)!))
        {
            Assert.DoesNotContain('{', string.Format(term.Text, values));
        }
    }
}
