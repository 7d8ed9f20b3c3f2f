/*
 * Copies a chapter's id and name from its master row into settable properties.
 */
using Solvane.Share.Responses.Help;

namespace Solvane.Quorin.Areas.Menu.Scripts;

public class HelpChapter(HelpChapterMasterResponse master)
{
    public int ChapterId { get; set; } = master.ChapterId;

    public string ChapterName { get; set; } = master.ChapterName;
}
