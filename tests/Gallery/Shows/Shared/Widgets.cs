using System.Reactive.Linq;
using Solvane;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Scene;
using Talmet.Quorin.Triggers;

namespace Gallery.Shows.Shared;

/// <summary>What the pictures of single widgets have in common: a sheet of paper, things to show, and long words.</summary>
internal static class Widgets
{
    public const string LongName = "阿燁與星蘿在燈會那晚一起點亮的天燈";

    public const string LongText = "半夜屋頂咔啦咔啦響，房東說是貓，貓說不是我。爬上去看看吧，記得穿止滑的鞋，也別忘了帶宵夜給守燈的烏龍伯。";

    /// <summary>What a scene would hand to its presenters.</summary>
    public static SceneSharedParameters SceneShared { get; } = new(new ReactiveProperty<bool>(true), new TriggerBroker());

    /// <summary>A sheet on which elements stand below each other.</summary>
    public static StackPanel AddPage()
    {
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        var page = new SceneObject("page", typeof(Canvas), typeof(UISystem), typeof(GraphicRaycaster));
        var paper = UIElement.Create<ImagePanel>(page, null);
        (paper.Source!.Color, paper.Stretch.Value) = (Color.Parse("#FFF6E3"), Stretch.Fill);
        var stack = UIElement.Create<StackPanel>(paper.SceneObject, null);
        (stack.Margin.Value, stack.Spacing.Value) = (new(20, 20, 20, 20), Length.FromAbsolute(16));
        return stack;
    }

    public static StackPanel AddLine(this UIElement parent)
    {
        var line = UIElement.Create<StackPanel>(parent.SceneObject, null);
        (line.Orientation.Value, line.Spacing.Value) = (Orientation.Horizontal, Length.FromAbsolute(12));
        return line;
    }

    /// <summary>Opens one popup after the other over the small town, each in the place of the last.</summary>
    public static void Ask(params SceneArgsBase[] popups)
    {
        var stage = Walk.Start();
        for (var i = 0; i < popups.Length; i++)
        {
            var popup = popups[i];
            Observable.Timer(1.2 + (i * 2)).Subscribe(_ => NavigationService.Current.NavigateWithWaitResultAsync<object>(popup, true).Subscribe()).AddTo(stage);
            Observable.Timer(2.6 + (i * 2)).Subscribe(static _ => NavigationService.Current.NavigateBackAsync().Subscribe()).AddTo(stage);
        }
    }

    /// <summary>A copy of a shared template.</summary>
    public static T Add<T>(this UIElement parent, string template)
        where T : Component => Resources.Load<SceneObject>($"Shared/{template}")!.Copy(parent.Transform).GetComponent<T>()!;
}

/// <summary>Something to own, with any name and picture.</summary>
internal sealed class Thing(string name, int num, string icon, string description = Widgets.LongText)
    : SolvaneObjectBase(new() { ObjectCategory = ObjectCategory.ConsumableItem, Name = name, Num = num, Description = description }, new AsyncSpriteCache(Resources.Load<Sprite>(icon)));
