namespace Talmet.Quorin;

/// <summary>A component that fills a part of the screen and keeps it up to date.</summary>
public interface ISimplePresenter
{
    SceneObject SceneObject { get; }
}

/// <summary>A presenter that needs one argument.</summary>
public abstract class SimplePresenterBase<T> : ScriptComponent, ISimplePresenter
{
    public abstract void Initialize(T argument);
}
