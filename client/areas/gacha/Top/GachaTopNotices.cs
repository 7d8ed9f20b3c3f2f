using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

/// <summary>The small print below a tab.</summary>
public sealed class GachaTopNotices(string[] notices) : DisposableLogicBase, IGachaListTemplate
{
    public GachaListTemplateType GachaListTemplateType => GachaListTemplateType.ImportantPoints;

    public ReactiveCollection<string> Notices { get; } = [.. notices];
}

public static class GachaDetailNotices
{
    /// <summary>The small print of a selection; empty if the catalogue has none.</summary>
    public static GachaDrawSelectKeyResponse NoticesOf(this GachaTopResponse catalogue, GachaDrawSelectResponse selection) =>
        Array.Find(catalogue.GachaDetailNotices, notices => (notices.GachaGroupId, notices.SelectId) == (selection.GachaGroupId, selection.SelectId))
            ?? new() { GachaGroupId = selection.GachaGroupId, SelectId = selection.SelectId, Notices = [] };
}
