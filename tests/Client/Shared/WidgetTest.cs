using Client.Tests.Toolkit;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Triggers;

namespace Client.Tests.Shared;

/// <summary>The base of tests of single widgets.</summary>
public abstract class WidgetTest : ToolkitTest
{
    /// <summary>What a scene would hand to its presenters.</summary>
    protected SceneSharedParameters SceneShared { get; } = new(new ReactiveProperty<bool>(true), new TriggerBroker());

    /// <summary>Adds a shared template.</summary>
    protected T Use<T>(string template, SceneObject? parent = null)
        where T : Component => Add<T>($"<Use template='Shared/{template}'/>", parent);
}
