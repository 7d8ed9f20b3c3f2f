using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;

namespace Client.Tests.Terms;

public sealed class TermCacheTests : IDisposable
{
    private readonly string formerRoot = Resources.ContentRoot;
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public TermCacheTests()
    {
        Directory.CreateDirectory(Path.Combine(root, "resources", "Term"));
        Resources.ContentRoot = root;
        Write("Shared", """{"Terms":[{"Id":6,"Name":"Yes","ja_jp":"確定"},{"Id":5,"ja_jp":"?"},{"Id":1133,"ja_jp":"日"},{"Id":1036,"ja_jp":"{0}/{1}"}]}""");
        TermCache.Instance.Load();
    }

    public void Dispose()
    {
        Resources.ContentRoot = formerRoot;
        Directory.Delete(root, true);
        TermCache.Instance.Load();
    }

    [Fact]
    public void Ids_give_their_texts()
    {
        Assert.Equal("確定", Term.Shared.OK.GetTerm());
        Assert.Equal("3/10", Term.Shared.PageText.GetTermFormat(3, 10));
        Assert.Equal("日", new DateTime(2024, 3, 3).ToDayOfWeekString());
        Assert.Equal(["6.OK:確定", "1133.Sunday:日", "1036.PageText:{0}/{1}"], TermCache.Instance.GetTerms(TermCategory.Shared)!.Select(term => term.ToString()));
    }

    [Fact]
    public void Missing_texts_files_and_categories_are_told_apart()
    {
        Assert.Null(TermCache.Instance.GetTerm(TermCategory.Shared, 5));
        Assert.Null(TermCache.Instance.GetTerm(Term.News.GotGift));
        Assert.Equal("", TermCache.Instance.GetTerm(TermCategory.None, 6));
        Assert.Equal("TermではないEnumです : Tuesday", Assert.Throws<ArgumentException>(() => DayOfWeek.Tuesday.GetTerm()).Message);
    }

    [Fact]
    public void A_file_with_one_id_twice_is_refused()
    {
        Write("Quest", """{"Terms":[{"Id":1},{"Id":1}]}""");
        Assert.Throws<ArgumentException>(TermCache.Instance.Load);
    }

    [Fact]
    public void Objects_fill_themselves_from_the_term_that_their_file_names()
    {
        using var files = new ContentFiles();
        files.Write("Label", """<Template><Text with="TermSetter" TermSetter.Term="Shared.OK"/></Template>""");
        files.Write("Plain", """<Template><Text with="TermSetter" text="3"/></Template>""");

        var setter = files.Folder.Load<TermSetter>("Label")!.SceneObject.Copy().GetComponent<TermSetter>()!;
        Assert.Equal("確定", setter.TextObject!.text);
        setter.SetText((int)Term.Shared.Cancel);
        Assert.Equal("", setter.TextObject.text);
        setter.SetText((int)Term.Shared.PageText);
        setter.Format(1, 2);
        Assert.Equal("1/2", setter.TextObject.text);
        setter.SetCategory(TermCategory.None);
        Assert.Equal(("", TermCache.EmptyTermID), (setter.TextObject.text, setter.Identifier));

        Assert.Equal("3", files.Folder.Load<Text>("Plain")!.SceneObject.Copy().GetComponent<Text>()!.text);
    }

    private void Write(string name, string json) => File.WriteAllText(Path.Combine(root, "resources", "Term", name + ".json"), json);
}
