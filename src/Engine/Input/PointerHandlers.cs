namespace Hushery.Engine;

/// <summary>A kind of pointer event that components can handle.</summary>
public interface IPointerHandler<TSelf> where TSelf : class, IPointerHandler<TSelf>
{
    static abstract void Deliver(TSelf handler, PointerEvent e);
}

public interface IPointerDown : IPointerHandler<IPointerDown>
{
    void OnPointerDown(PointerEvent e);
    static void IPointerHandler<IPointerDown>.Deliver(IPointerDown handler, PointerEvent e) => handler.OnPointerDown(e);
}

/// <summary>Whoever took the press hears of the release, even when it is switched off by then.</summary>
public interface IPointerUp : IPointerHandler<IPointerUp>
{
    void OnPointerUp(PointerEvent e);
    static void IPointerHandler<IPointerUp>.Deliver(IPointerUp handler, PointerEvent e) => handler.OnPointerUp(e);
}

public interface IPointerClick : IPointerHandler<IPointerClick>
{
    void OnPointerClick(PointerEvent e);
    static void IPointerHandler<IPointerClick>.Deliver(IPointerClick handler, PointerEvent e) => handler.OnPointerClick(e);
}

public interface IPointerEnter : IPointerHandler<IPointerEnter>
{
    void OnPointerEnter(PointerEvent e);
    static void IPointerHandler<IPointerEnter>.Deliver(IPointerEnter handler, PointerEvent e) => handler.OnPointerEnter(e);
}

public interface IPointerExit : IPointerHandler<IPointerExit>
{
    void OnPointerExit(PointerEvent e);
    static void IPointerHandler<IPointerExit>.Deliver(IPointerExit handler, PointerEvent e) => handler.OnPointerExit(e);
}

/// <summary>Told to the object that a drag would go to, when it is pressed and before anything has moved.</summary>
public interface IDragPress : IPointerHandler<IDragPress>
{
    void OnDragPress(PointerEvent e);
    static void IPointerHandler<IDragPress>.Deliver(IDragPress handler, PointerEvent e) => handler.OnDragPress(e);
}

public interface IBeginDrag : IPointerHandler<IBeginDrag>
{
    void OnBeginDrag(PointerEvent e);
    static void IPointerHandler<IBeginDrag>.Deliver(IBeginDrag handler, PointerEvent e) => handler.OnBeginDrag(e);
}

public interface IDrag : IPointerHandler<IDrag>
{
    void OnDrag(PointerEvent e);
    static void IPointerHandler<IDrag>.Deliver(IDrag handler, PointerEvent e) => handler.OnDrag(e);
}

public interface IEndDrag : IPointerHandler<IEndDrag>
{
    void OnEndDrag(PointerEvent e);
    static void IPointerHandler<IEndDrag>.Deliver(IEndDrag handler, PointerEvent e) => handler.OnEndDrag(e);
}

public interface IDrop : IPointerHandler<IDrop>
{
    void OnDrop(PointerEvent e);
    static void IPointerHandler<IDrop>.Deliver(IDrop handler, PointerEvent e) => handler.OnDrop(e);
}

public interface IScroll : IPointerHandler<IScroll>
{
    void OnScroll(PointerEvent e);
    static void IPointerHandler<IScroll>.Deliver(IScroll handler, PointerEvent e) => handler.OnScroll(e);
}

/// <summary>Enter was pressed while the object is selected.</summary>
public interface ISubmit : IPointerHandler<ISubmit>
{
    void OnSubmit(PointerEvent e);
    static void IPointerHandler<ISubmit>.Deliver(ISubmit handler, PointerEvent e) => handler.OnSubmit(e);
}

/// <summary>Escape was pressed while the object is selected.</summary>
public interface ICancel : IPointerHandler<ICancel>
{
    void OnCancel(PointerEvent e);
    static void IPointerHandler<ICancel>.Deliver(ICancel handler, PointerEvent e) => handler.OnCancel(e);
}

/// <summary>Told when the object becomes the selected one and when it no longer is.</summary>
public interface ISelect
{
    void OnSelect();
    void OnDeselect();
}

/// <summary>Gets what is typed while the object is selected.</summary>
public interface ITyping
{
    /// <summary>Where the next letters will stand, in screen pixels; null while none are taken.</summary>
    Rect? TypingArea { get; }

    void OnText(string text);

    /// <summary>What an input method has of a word so far. It may still change, and empty it is over.</summary>
    void OnUnfinished(string text);

    /// <summary>A key went down, or repeats while held.</summary>
    void OnKey(Key key);
}
