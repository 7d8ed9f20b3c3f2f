/*
 * Ties an article to a RelatedHelpId, with both ids copied from the master row into settable
 * properties.
 */
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Areas.Shared.Scripts;

/// <summary>An article that belongs to something.</summary>
public class RelatedHelpChapter(RelatedHelpMasterResponse response)
{
    public int RelatedHelpId { get; set; } = response.RelatedHelpId;

    public int ArticleId { get; set; } = response.ArticleId;
}
