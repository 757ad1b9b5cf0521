namespace Velmora.Ui;

/// <summary>Shows one item of a <see cref="ZUIReuseScroll"/>, and another one when the list has scrolled.</summary>
public class ZUIReuseScroll_Cell : UiComponent
{
    object? _data;

    public ZUIReuseScroll? grid { get; internal set; }

    /// <summary>The index of the item that the cell shows.</summary>
    public int gridIndex { get; internal set; }

    /// <summary>The index of the template from which the cell was made, and so of its pool.</summary>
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

    /// <summary>Draws the item of the cell.</summary>
    protected virtual void OnFill(object data) => grid?.onFill?.Invoke(this);
}
