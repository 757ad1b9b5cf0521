namespace Velmora.Ui;

/// <summary>Shows one item of a <see cref="ZUIReuseScroll"/>, and another one when the list has scrolled.</summary>
public class ZUIReuseScroll_Cell : UiComponent
{
    object? _data;

    public ZUIReuseScroll? grid { get; internal set; }

    /// <summary>Which item it shows.</summary>
    public int gridIndex { get; internal set; }

    /// <summary>Index of its template, and so of the pool that it returns to.</summary>
    internal int m_iTemplateType;

    public object? itemData
    {
        get => _data;
        set
        {
            _data = value;
            if (value is not null) OnFill(value);
        }
    }

    protected object? grid_extraData => _data is null ? null : grid.OrNone()?.GetItemExtraData(_data);

    /// <summary>Draws the item.</summary>
    protected virtual void OnFill(object data) => grid?.onFill?.Invoke(this);
}
