using System.Collections;
using System.Globalization;
using System.Text;

namespace Sixfold.Shared;

internal sealed class JsonWriter(bool points)
{
    private readonly StringBuilder _out = new();

    public string Write(object? value)
    {
        Put(value);
        return _out.ToString();
    }

    private void Put(object? value)
    {
        switch (value)
        {
            case null: _out.Append("null"); break;
            case bool flag: _out.Append(flag ? "true" : "false"); break;
            case string text: PutText(text); break;
            case IJsonView view: Put(view.Data); break;
            case IDictionary map: PutMap(map); break;
            case IEnumerable list: PutItems('[', list, ']', Put); break;
            case sbyte or byte or short or ushort or int or uint or long or ulong: _out.Append(CultureInfo.InvariantCulture, $"{value}"); break;
            case float or double or decimal: PutReal(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture)); break;
            default: PutText(value.ToString() ?? ""); break;
        }
    }

    private void PutMap(IDictionary map) => PutItems('{', map.Keys, '}', key =>
    {
        PutText(key!.ToString() ?? "");
        _out.Append(':');
        Put(map[key]);
    });

    private void PutItems(char open, IEnumerable items, char close, Action<object?> put)
    {
        _out.Append(open);
        var first = true;
        foreach (var item in items)
        {
            if (!first) _out.Append(',');
            first = false;
            put(item);
        }
        _out.Append(close);
    }

    private void PutReal(string digits)
    {
        if (!digits.AsSpan().ContainsAnyInRange('0', '9')) throw new FormatException($"JSON can't hold {digits}");
        var exponent = digits.IndexOf('E');
        // 1E+16 without a point would be read back as 0.
        if (!digits.Contains('.') && (points || exponent >= 0)) digits = digits.Insert(exponent < 0 ? digits.Length : exponent, ".0");
        _out.Append(digits);
    }

    private void PutText(string text)
    {
        _out.Append('"');
        foreach (var c in text)
        {
            _ = c switch
            {
                '"' => _out.Append("\\\""),
                '\\' => _out.Append("\\\\"),
                '\b' => _out.Append("\\b"),
                '\f' => _out.Append("\\f"),
                '\n' => _out.Append("\\n"),
                '\r' => _out.Append("\\r"),
                '\t' => _out.Append("\\t"),
                >= ' ' and <= '~' => _out.Append(c),
                _ => _out.Append(CultureInfo.InvariantCulture, $"\\u{(int)c:x4}"),
            };
        }
        _out.Append('"');
    }
}
