using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>The small pictures that all quest screens share.</summary>
public static class QuestSprites
{
    public static Sprite? Crown(bool isHard, bool isCompleted) => Get($"icon_order_{(isCompleted ? "" : "off_")}{(isHard ? 2 : 1)}");

    /// <summary>For a story: there is nothing in it to do better.</summary>
    public static Sprite? StoryMark(QuestState state) => state is QuestState.Clear or QuestState.Complete ? Get("icon_complete") : Mark(state);

    /// <summary>None for a state without a mark.</summary>
    public static Sprite? Mark(QuestState state) => state switch
    {
        QuestState.New => Get("icon_new"),
        QuestState.Clear => Get("icon_clear"),
        QuestState.Complete => Get("icon_complete"),
        _ => null,
    };

    /// <summary>Loads a picture when it is first asked for. Without a source it gives no picture.</summary>
    public static LazyObservable<Sprite?> Lazily(QuorinAssetSourceResponse? source) => new(() => source?.LoadSpriteAsync() ?? Observable.Return<Sprite?>(null));

    /// <summary>Shows the picture, or keeps the place empty if there is none.</summary>
    public static void ShowSprite(this ImageElement image, Sprite? sprite)
    {
        image.ShowInPlace(sprite is not null);
        if (sprite is not null)
        {
            image.Sprite = sprite;
        }
    }

    private static Sprite? Get(string name) => Resources.Load<Sprite>($"Quest/{name}");
}
