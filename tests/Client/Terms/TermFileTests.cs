using System.Text.RegularExpressions;
using Solvane.Quorin.Features.Term;

namespace Client.Tests.Terms;

/// <summary>The texts that ship with the game.</summary>
public sealed partial class TermFileTests
{
    private static readonly string root = Path.GetDirectoryName(Resources.ContentRoot)!;

    public TermFileTests() => TermCache.Instance.Load();

    [Fact]
    public void Every_term_that_code_or_content_names_has_its_text()
    {
        var missing = Sources("client", "*.cs").Concat(Sources("contracts", "*.cs")).SelectMany(file => NamesInCode().Matches(File.ReadAllText(file)))
            .Concat(Sources("content", "*.xml").SelectMany(file => NamesInContent().Matches(File.ReadAllText(file))))
            .Select(match => match.Groups[1].Value).Distinct()
            .Where(name => TermIdentifier.TryParse(name, null, out var term) && string.IsNullOrEmpty(TermCache.Instance.GetTerm(term.Category, term.Id)));
        Assert.Empty(missing);
    }

    [Fact]
    public void Every_text_can_be_filled_with_values()
    {
        var values = Enumerable.Range(0, 6).Cast<object>().ToArray();
        foreach (var term in Enum.GetValues<TermCategory>().SelectMany(category => TermCache.Instance.GetTerms(category) ?? []))
        {
            Assert.DoesNotContain('{', string.Format(term.Text, values));
        }
    }

    private static IEnumerable<string> Sources(string folder, string pattern) =>
        Directory.EnumerateFiles(Path.Combine(root, folder), pattern, SearchOption.AllDirectories)
            .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"));

    [GeneratedRegex(@"\bTerm\.(\w+\.\w+)")]
    private static partial Regex NamesInCode();

    [GeneratedRegex(@"Term=""(\w+\.\w+)""")]
    private static partial Regex NamesInContent();
}
